import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** For a `useDeed` that moves an order on: whether the order shows that it was done. */
export async function findInOrder(
  OrderId: string,
  shows: (order: OrderRecord) => boolean,
): Promise<Outcome<undefined> | undefined> {
  const now = await call(ordersApi.detail, { OrderId }, { quiet: true });
  if (!now.ok) return now;
  return now.data && shows(now.data) ? { ok: true, data: undefined } : undefined;
}
