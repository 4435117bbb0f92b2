import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import type { PayStateLookUp } from '#/core/orders/payStates';
import { ENDED } from '#/core/orders/stages';
import { call } from '#/core/request/call';

/**
 * `useBilling` options for a paid addition to an order. They look up whether the order has ended meanwhile. Pass
 * `isPaidFor` only if the order shows that the addition was paid for, not just requested.
 */
export function additionTo(OrderId: string, isPaidFor?: (order: OrderRecord) => boolean) {
  const lookUp: PayStateLookUp = async () => {
    const order = await call(ordersApi.detail, { OrderId }, { quiet: true });
    if (!order.ok || !order.data) return undefined;
    if (isPaidFor?.(order.data)) return 'paid';
    return ENDED.includes(order.data.Status) ? 'closed' : undefined;
  };
  return { isAddition: true, lookUp };
}
