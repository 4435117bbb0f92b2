import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { whyGone } from '#/core/goods/soldOut';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Loads the goods again before an order that holds them is cancelled for a new one. Returns `undefined` if nobody can
 * order the goods any more, or if no answer came. The user has then been told.
 */
export async function findOnSale(ShopNumber: string) {
  const detail = await call(shopDetailApi.get, { ShopNumber });
  if (!detail.ok) return undefined;
  const reason = whyGone(detail.data);
  ToastUtil.showText(reason);
  return reason === undefined ? detail.data : undefined;
}
