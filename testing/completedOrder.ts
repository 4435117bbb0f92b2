import type { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { CurrentRole } from '#/core/api/order/codes';
import { type CompletedOrder, withGameInfo } from '#/core/orders/completeOrder';

export type Side = 'buyer' | 'seller';

/** A plain order of one line, as one of its parties sees it: for rule tests. */
export function completedOrder(
  DealType: OrderDealType,
  side: Side,
  Status: OrderStatus,
  more: Partial<CompletedOrder> = {},
): CompletedOrder {
  const line = { GoodsId: 'DB1', Title: '玄铁重甲', DealType, DealPrice: 88, GoodsCount: 1 };
  const record = {
    Id: 'DD1',
    Status,
    CurrentRole: side === 'buyer' ? CurrentRole.Buyer : CurrentRole.Seller,
    Price: 88,
    Goods: [{ ...line, LastOtherId: 'S1', ShopType: 'T1' }],
  };
  return { ...withGameInfo(record, []), gameId: 'G1', ...more };
}
