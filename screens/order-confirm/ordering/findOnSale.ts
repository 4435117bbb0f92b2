import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { whyGone } from '#/core/goods/soldOut';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * The goods as they are by now, if the order that holds them can be given up for another. Nothing if nobody can order them any
 * more, or no answer has come, as the user has been told.
 */
export async function findOnSale(ShopNumber: string) {
  const detail = await call(shopDetailApi.get, { ShopNumber });
  if (!detail.ok) return undefined;
  const reason = whyGone(detail.data);
  ToastUtil.showText(reason);
  return reason === undefined ? detail.data : undefined;
}
