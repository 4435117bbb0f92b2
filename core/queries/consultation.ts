import { userMessageApi } from '#/core/api/consult/userMessage';
import { GoodsDetailServiceAppID } from '#/core/constants/settings';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Whether customer service will talk to this user about the goods. */
export async function mayConsult(goodsNum: string) {
  const earlier = await storage.getJson<{ CustomerId?: string; CustomerName?: string }>(goodsNum);
  const visit = await call(userMessageApi.firstVisit, {
    appid: GoodsDetailServiceAppID,
    SourcePageTitle: 'VelTrade-RN',
    SourcePageUrl: 'RN',
    RelatedId: goodsNum,
    ...(earlier?.CustomerId ? { customerIdold: earlier.CustomerId } : {}),
    ...(earlier?.CustomerName ? { customerNameold: earlier.CustomerName } : {}),
  });
  if (!visit.ok) return false;
  if (visit.data?.IsBlack) ToastUtil.showText('账户异常，暂无法联系咨询客服');
  return !visit.data?.IsBlack;
}
