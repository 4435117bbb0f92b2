import type { Endpoint } from '#/core/api/service';
import { appEvents } from '#/core/events/appEvents';
import { type CallOptions, FetchManager } from './FetchManager';
import { isRefused, mayBeDone, type Outcome } from './outcome';
import { requestTo } from './send';

/** Where a request holds its order's id. One endpoint takes a list of these, all for one order. */
interface OrderParams {
  OrderId?: string;
  ObjectId?: string;
  OrderIds?: string[];
}

/** Tells the screens about a request that changes an order, unless it failed because there was no session. */
function announceChange(params: unknown, outcome: Outcome<unknown>) {
  if (outcome.ok || mayBeDone(outcome)) {
    const [{ OrderId, ObjectId, OrderIds }] = [params].flat() as [OrderParams];
    appEvents.emit('orderChanged', { orderId: OrderId ?? ObjectId ?? OrderIds?.[0] });
  } else if (isRefused(outcome)) {
    // The order may have changed elsewhere. Without an id, its screen checks for that before reloading.
    appEvents.emit('orderChanged', {});
  }
}

type CallArguments<Params> = undefined extends Params
  ? [params?: Params, options?: CallOptions]
  : [params: Params, options?: CallOptions];

/**
 * Calls an endpoint with raw values, and renews the session if needed. Never rejects.
 *
 * When a failure is returned, the user has already seen its message. To handle a few codes yourself and have the rest
 * shown, pass `{ quiet: [thoseCodes] }`. To decide later, pass `{ quiet: true }` and use `toastFailure`.
 */
export async function call<Params, Data>(
  endpoint: Endpoint<Params, Data>,
  ...[params, options]: CallArguments<NoInfer<Params>>
): Promise<Outcome<Data>> {
  const outcome = await FetchManager.request<Data>(requestTo(endpoint, params), options);
  if (endpoint.changesOrder) announceChange(params, outcome);
  return outcome;
}
