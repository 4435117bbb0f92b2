import { isTopUpDeal } from '#/core/api/goods/codes';
import { type PreSaleGoods, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** The goods of an inquiry. Those that the buyer's own unpaid order holds can be ordered anew in its place. */
export async function loadGoods(ShopNo: string): Promise<Outcome<PreSaleGoods | null>> {
  const goods = await call(preSalesChatApi.goods, { ShopNo });
  if (!goods.ok || !goods.data || goods.data.IsEnabled || isTopUpDeal(goods.data.DealType)) return goods;
  return { ok: true, data: { ...goods.data, IsEnabled: (await findUnpaidOrder(ShopNo)) !== undefined } };
}
