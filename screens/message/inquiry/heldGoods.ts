import { isTopUpDeal } from '#/core/api/goods/codes';
import type { PreSaleGoods } from '#/core/api/goods/preSalesChat';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { CurrentRole } from '#/core/api/order/codes';
import { isSoldOut } from '#/core/goods/soldOut';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, hasNoAnswer, type Outcome } from '#/core/request/outcome';

/** Whether the buyer's own unpaid order may hold the goods. They can then be ordered again in its place. */
export const mayBeHeld = (goods: PreSaleGoods | null | undefined) =>
  Boolean(goods && !goods.IsEnabled) &&
  !isTopUpDeal(goods?.DealType) &&
  goods?.CurrentRole !== CurrentRole.Seller;

export async function findHeld(ShopNumber: string, options: CallOptions): Promise<Outcome<boolean>> {
  const [goods, order] = await Promise.all([
    call(shopDetailApi.get, { ShopNumber }, { ...options, quiet: true }),
    findUnpaidOrder(ShopNumber, options),
  ]);
  if (hasNoAnswer(goods)) return goods;
  if (!order.ok) return order;
  const detail = dataOrNull(goods);
  return { ok: true, data: detail !== null && isSoldOut(detail) && order.data !== undefined };
}
