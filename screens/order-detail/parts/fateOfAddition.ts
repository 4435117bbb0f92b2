import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { ENDED } from '#/core/orders/stages';
import type { FateLookup } from '#/core/pay/useOwnPayOrders';
import { call } from '#/core/request/call';

/** For what a buyer adds to an order for a fee. It can have been added elsewhere meanwhile, or the order have ended. */
export function fateOfAddition(OrderId: string, isAdded: (order: OrderRecord) => boolean): FateLookup {
  return async () => {
    const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
    if (!order.ok || !order.data) return undefined;
    if (isAdded(order.data)) return 'paid';
    return ENDED.includes(order.data.Status) ? 'cancelled' : 'unpaid';
  };
}
