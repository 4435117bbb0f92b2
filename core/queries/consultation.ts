import { type ServiceSession, userMessageApi } from '#/core/api/consult/userMessage';
import { GoodsDetailServiceAppID, RobotChatAppID } from '#/core/constants/settings';
import { RobotChatParamsKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { call } from '#/core/request/call';

/**
 * The user's session with customer service: about goods, or the general one. It names who they were there the last
 * time; only the chat's own client stores the answer.
 */
export async function firstVisit(goodsNum?: string) {
  const earlier = await storage.getJson<ServiceSession>(goodsNum || RobotChatParamsKey);
  return call(userMessageApi.firstVisit, {
    appid: goodsNum ? GoodsDetailServiceAppID : RobotChatAppID,
    SourcePageTitle: 'VelTrade-RN',
    SourcePageUrl: 'RN',
    RelatedId: goodsNum || undefined,
    customerIdold: earlier?.CustomerId || undefined,
    customerNameold: earlier?.CustomerName || undefined,
  });
}
