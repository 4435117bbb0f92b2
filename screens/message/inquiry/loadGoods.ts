import { isTopUpDeal } from '#/core/api/goods/codes';
import { type PreSaleGoods, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { CurrentRole } from '#/core/api/order/codes';
import { isSoldOut } from '#/core/goods/soldOut';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { call } from '#/core/request/call';
import { dataOrNull, type Outcome } from '#/core/request/outcome';

async function isHeldByBuyer(ShopNumber: string) {
  const detail = dataOrNull(await call(shopDetailApi.get, { ShopNumber }, { quiet: true }));
  return detail !== null && isSoldOut(detail) && (await findUnpaidOrder(ShopNumber)) !== undefined;
}

/** The goods of an inquiry. Those that the buyer's own unpaid order holds can be ordered anew in its place. */
export async function loadGoods(ShopNo: string): Promise<Outcome<PreSaleGoods | null>> {
  const goods = await call(preSalesChatApi.goods, { ShopNo });
  if (!goods.ok || !goods.data || goods.data.IsEnabled) return goods;
  const { DealType, CurrentRole: role } = goods.data;
  if (isTopUpDeal(DealType) || role === CurrentRole.Seller) return goods;
  return { ok: true, data: { ...goods.data, IsEnabled: await isHeldByBuyer(ShopNo) } };
}
