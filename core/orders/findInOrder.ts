import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** The `findDone` of a `useSafeRequest` that changes an order: looks whether the order shows the change. */
export async function findInOrder(
  OrderId: string,
  shows: (order: OrderRecord) => boolean,
): Promise<Outcome<undefined> | undefined> {
  const now = await call(ordersApi.detail, { OrderId }, { quiet: true });
  if (!now.ok) return now;
  if (!now.data || !shows(now.data)) return undefined;
  // The screens may have reloaded too early, right after the lost answer.
  appEvents.emit('orderChanged', { orderId: OrderId });
  return { ok: true, data: undefined };
}
