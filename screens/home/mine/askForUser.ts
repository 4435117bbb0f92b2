import type { Endpoint } from '#/core/api/service';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { currentSession } from '#/core/session/tokens';

/** What a request of the present user answers. Nothing after a failure, or once that user has logged out. */
export async function answerFor<Data>(request: Promise<Outcome<Data>>) {
  const session = currentSession();
  const answer = await request;
  return answer.ok && session === currentSession() ? answer : undefined;
}

/** The same for an endpoint without parameters. */
export const askForUser = <Data>(endpoint: Endpoint<undefined, Data>, options?: CallOptions) =>
  answerFor(call(endpoint, undefined, options));
