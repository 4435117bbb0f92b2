import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { type ServiceSession, userMessageApi } from '#/core/api/consult/userMessage';
import { BuildVersion } from '#/core/constants/build';
import { ChatGoodsNumList } from '#/core/constants/storageKeys';
import { device } from '#/core/platform/device';
import { storage } from '#/core/platform/storage';
import { serviceAppId } from '#/core/queries/consultation';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';

/** Files a dialog under the goods that it is about, and tells whether that was done. */
export async function relateGoods(GoodsNum: string, { DialogId }: ServiceSession, options?: CallOptions) {
  const AppId = serviceAppId(GoodsNum);
  const filed = await call(serviceDialogApi.relateGoods, { DialogId, GoodsNum, AppId }, options);
  if (!filed.ok) return false;
  // List the goods: a logout deletes the stored sessions of those in this list.
  const listed = await storage.getJson<unknown>(ChatGoodsNumList);
  await storage.setJson(ChatGoodsNumList, [...(Array.isArray(listed) ? listed : []), GoodsNum]);
  return true;
}

/** Tells customer service which device the user has. */
export function reportDevice(goodsNum: string, { CustomerId, DialogId, CustomerName }: ServiceSession) {
  const Meta = {
    APP版本: device.version,
    Build: BuildVersion,
    系统版本: device.systemVersion,
    设备: device.model,
  };
  const who = {
    CustomerId: CustomerId || undefined,
    DialogId: DialogId || undefined,
    CustomerName: CustomerName || undefined,
  };
  return call(userMessageApi.metaData, { appid: serviceAppId(goodsNum), Meta, ...who }, { isSilent: true });
}
