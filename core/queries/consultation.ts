import { type ServiceSession, userMessageApi } from '#/core/api/consult/userMessage';
import { GoodsDetailServiceAppID, RobotChatAppID } from '#/core/constants/settings';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Customer service knows its general chat and those about goods as two apps. */
export const serviceAppId = (goodsNum?: string) => (goodsNum ? GoodsDetailServiceAppID : RobotChatAppID);

/** Where the session of a chat is stored. */
export const sessionKeyOf = (goodsNum?: string) => goodsNum || RobotChatParamsKey;

/**
 * The user's session with customer service: about goods, or the general one. It names who they were there the last
 * time; only the chat's own client stores the answer.
 */
export async function firstVisit(goodsNum?: string, options?: CallOptions) {
  // Customer service would take the user for a visitor, who has another dialog.
  if (!(await LoginTool.ensureChildToken('consult', options))) return NO_ANSWER;

  const earlier = await storage.getJson<ServiceSession>(sessionKeyOf(goodsNum));
  const visit = {
    appid: serviceAppId(goodsNum),
    SourcePageTitle: 'VelTrade-RN',
    SourcePageUrl: 'RN',
    RelatedId: goodsNum || undefined,
    customerIdold: earlier?.CustomerId || undefined,
    customerNameold: earlier?.CustomerName || undefined,
  };
  return call(userMessageApi.firstVisit, visit, options);
}

/** Whether customer service refuses to talk to the user, who is told so. */
export function isBarred(session: ServiceSession | null) {
  if (session?.IsBlack) ToastUtil.showText('账户异常，暂无法联系咨询客服');
  return session?.IsBlack === true;
}
