import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import type { LookUp } from '#/core/orders/fates';
import { ENDED } from '#/core/orders/stages';
import { call } from '#/core/request/call';

/**
 * For what a buyer adds to an order for a fee: the order can have ended meanwhile. `isPaidFor` is for an addition of which
 * the order tells that it has been paid for, and not only asked for.
 */
export function additionTo(OrderId: string, isPaidFor?: (order: OrderRecord) => boolean) {
  const lookUp: LookUp = async () => {
    const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
    if (!order.ok || !order.data) return undefined;
    if (isPaidFor?.(order.data)) return 'paid';
    return ENDED.includes(order.data.Status) ? 'closed' : undefined;
  };
  return { isAddition: true, lookUp };
}
