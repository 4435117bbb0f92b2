import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { whyChanged } from '#/core/goods/offerCheck';
import { isSoldOut } from '#/core/goods/soldOut';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Whether these very goods can be ordered anew, or else the user is told. Goods that the seller has edited or withdrawn can only
 * be had with an order that holds them. Sold out they may be, by that very order.
 */
export async function areOnSale(ShopNumber: string) {
  const detail = await call(shopDetailApi.get, { ShopNumber });
  if (!detail.ok) return false;
  const reason = isSoldOut(detail.data) ? undefined : whyChanged(detail.data.ChangeInfo);
  if (reason !== undefined) ToastUtil.showText(reason || '商品已下架');
  return reason === undefined;
}
