import type { Endpoint } from '#/core/api/service';
import { type CallOptions, FetchManager } from './FetchManager';
import type { Outcome } from './outcome';
import { requestTo } from './send';

type CallArguments<Params> = undefined extends Params
  ? [params?: Params, options?: CallOptions]
  : [params: Params, options?: CallOptions];

/**
 * Calls an endpoint with raw values, renewing the session on the way when it must. Never rejects.
 *
 * A failure has been shown to the user by the time it arrives. To branch on a few codes and have the rest
 * shown, pass `{ quiet: [thoseCodes] }`; to decide later, pass `{ quiet: true }` and use `toastFailure`.
 */
export function call<Params, Data>(
  endpoint: Endpoint<Params, Data>,
  ...[params, options]: CallArguments<NoInfer<Params>>
): Promise<Outcome<Data>> {
  return FetchManager.request<Data>(requestTo(endpoint, params), options);
}
