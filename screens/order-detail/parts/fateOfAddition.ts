import { OrderStatus } from '#/core/api/order/codes';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { FINISHED } from '#/core/orders/stages';
import type { FateLookup } from '#/core/pay/useOwnPayOrders';
import { call } from '#/core/request/call';

const ENDED = [...FINISHED, OrderStatus.Cancelled];

/** For what a buyer adds to an order for a fee. It can have been added elsewhere meanwhile, or the order have ended. */
export function fateOfAddition(OrderId: string, isAdded: (order: OrderRecord) => boolean): FateLookup {
  return async () => {
    const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
    if (!order.ok || !order.data) return undefined;
    if (isAdded(order.data)) return 'paid';
    return ENDED.includes(order.data.Status) ? 'cancelled' : 'unpaid';
  };
}
