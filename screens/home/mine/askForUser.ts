import type { Endpoint } from '#/core/api/service';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { currentSession } from '#/core/session/tokens';

/** Passes on a request's answer, or `NO_ANSWER` if the user has logged out meanwhile. */
export async function answerFor<Data>(request: Promise<Outcome<Data>>): Promise<Outcome<Data>> {
  const session = currentSession();
  const answer = await request;
  return session === currentSession() ? answer : NO_ANSWER;
}

/** Calls an endpoint without parameters, by the same rule as `answerFor`. */
export const askForUser = <Data>(endpoint: Endpoint<undefined, Data>, options?: CallOptions) =>
  answerFor(call(endpoint, undefined, options));
