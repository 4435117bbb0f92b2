import { CurrentRole, OrderStatus } from '#/core/api/order/codes';
import type { Order } from '#/sandbox/world/orders/record';
import { isUnderWay } from '#/sandbox/world/orders/stages';

type OrderTab = 'unpaid' | 'paid' | 'shipped' | 'toComment';

/** The tabs by `TabStatus`. The seller has none for unpaid orders, so the same code means another tab. */
export const TABS: Record<CurrentRole, Record<number, OrderTab>> = {
  [CurrentRole.Buyer]: { 1: 'unpaid', 2: 'paid', 3: 'shipped', 4: 'toComment' },
  [CurrentRole.Seller]: { 1: 'paid', 2: 'shipped', 3: 'toComment' },
};

/** The tab where a party finds an order, besides "all". */
export function tabOf({ status, commentedBy }: Order, role: CurrentRole): OrderTab | undefined {
  if (status === OrderStatus.Unpaid) return 'unpaid';
  if (status === OrderStatus.Shipped) return 'shipped';
  if (isUnderWay(status)) return 'paid';
  return status === OrderStatus.Cancelled || commentedBy.includes(role) ? undefined : 'toComment';
}
