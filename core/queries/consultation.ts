import { type ServiceSession, userMessageApi } from '#/core/api/consult/userMessage';
import { GoodsDetailServiceAppID, RobotChatAppID } from '#/core/constants/settings';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Customer service treats its general chat and the chats about goods as two apps. */
export const serviceAppId = (goodsNum?: string) => (goodsNum ? GoodsDetailServiceAppID : RobotChatAppID);

/** Where the session of a chat is stored. */
export const sessionKeyOf = (goodsNum?: string) => goodsNum || RobotChatParamsKey;

/**
 * The user's session with customer service: about goods, or the general one. The request names the customer that the
 * user was in the last session. Only the chat's own client stores the answer.
 */
export async function firstVisit(goodsNum?: string, options?: CallOptions) {
  // Without its child token, customer service would take the user for a visitor, who has another dialog.
  const token = await LoginTool.ensureChildToken('consult', options);
  if (!token.ok) return token;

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
