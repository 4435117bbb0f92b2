import { type MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import { getMerchantInfo } from '#/core/queries/merchantInfo';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Whether the user may act as this kind of merchant. If not, shows why. A resting merchant may. Call before every
 * change of an offer, and before opening a screen that leads to one.
 */
export async function mayTrade(kind: MerchantType) {
  const info = await getMerchantInfo(kind);
  if (!info.ok) return false;
  if (info.data.OpenStatus !== OpenStatus.Suspended) return true;
  ToastUtil.showText('您没有商家权限或暂停营业中！');
  return false;
}
