import { profileApi } from '#/core/api/newuser/profile';
import { partnerTitle } from '#/core/chat/groups';
import { showChat } from '#/core/chat/opening';
import {
  AfterSaleBusinessID,
  BeforeSaleBusinessID,
  GoodsDetailServiceAppID,
  IMBusinessID,
  OrderBusinessID,
} from '#/core/constants/settings';
import { currentComponentData } from '#/core/navigation/currentComponentData';
import { detours } from '#/core/navigation/detours';
import { passLoginGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';
import { clearBadge } from '#/core/platform/badge';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';
import { isRecord, parseJson } from '#/core/text/json';
import { NotificationKind, type RemoteNotiPayload } from './payload';
import { afterSaleChatParams, orderChatParams } from './tradeChats';

const { pushNextComponent } = NavigationHelper;

/** Ids arrive as numbers or as texts. */
function isOnTop(route: ScreenName, param: string, id: string | undefined) {
  const { name, params } = currentComponentData();
  return name === route && isRecord(params) && String(params[param]) === String(id);
}

async function openOrderChat(payload: RemoteNotiPayload) {
  const isStillThere = markFront();
  const params = await orderChatParams(payload);
  if (!params || !isStillThere() || isOnTop('OrderServiceChatDetail', 'orderId', payload.businessCode))
    return;
  showChat('OrderServiceChatDetail', params);
}

async function openAfterSaleChat(payload: RemoteNotiPayload) {
  const isStillThere = markFront();
  const params = await afterSaleChatParams(payload);
  if (!params || !isStillThere() || isOnTop('AfterOrderChatDetail', 'afterID', payload.businessCode)) return;
  showChat('AfterOrderChatDetail', params);
}

async function openUserChat({ groupId = '' }: RemoteNotiPayload) {
  if (isOnTop('P2PChat', 'groupId', groupId)) return;
  const isStillThere = markFront();
  // The nickname may fail to load: only the title needs it.
  const partner = dataOrNull(await call(profileApi.partnerNickname, { groupId }, { quiet: true }));
  if (isStillThere()) pushNextComponent('P2PChat', `与${partner?.Nick ?? '对方'}聊天中`, { groupId });
}

function openInquiry({ businessCode: shopNo = '', groupId = '', userType }: RemoteNotiPayload) {
  // Compare the group if there is one: several buyers can ask about the same goods.
  const [param, id] = groupId ? ['groupId', groupId] : ['shopNo', shopNo];
  if (isOnTop('ProductInquiryChat', param, id)) return;
  pushNextComponent('ProductInquiryChat', partnerTitle(Number(userType)), { shopNo, groupId });
}

const CHAT_OPENERS = new Map<string | undefined, (payload: RemoteNotiPayload) => unknown>([
  [OrderBusinessID, openOrderChat],
  [AfterSaleBusinessID, openAfterSaleChat],
  [IMBusinessID, openUserChat],
  [BeforeSaleBusinessID, openInquiry],
]);

async function openCustomerService({ businessId, ExtendInfo }: RemoteNotiPayload) {
  if (businessId !== GoodsDetailServiceAppID) return NavigationHelper.goToRobotChat();
  const about = parseJson(ExtendInfo);
  const isStillThere = markFront();
  if (!isRecord(about) || !(await passLoginGate(isStillThere))) return;
  // Without this token, customer service would take the user for a visitor.
  const token = await LoginTool.asyncGetChildToken('consult', undefined, { isSilent: false });
  if (!token.ok || !isStillThere()) return;
  const goodsNum = about.relateId ? String(about.relateId) : undefined;
  await NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum }, isStillThere);
}

/** Opens the screen for a tapped notification, unless the user has left before its data has loaded. */
export function handleRemoteNoti(data: unknown) {
  void clearBadge();
  // Allow requests to open the login, as after any press: the app has not seen this tap.
  detours.allow();
  const payload: RemoteNotiPayload = isRecord(data) ? data : {};

  switch (Number.parseInt(String(payload.sysType), 10)) {
    case NotificationKind.SiteMessage:
      return pushNextComponent('SystemMessage', '');
    case NotificationKind.Chat:
      return CHAT_OPENERS.get(payload.businessId)?.(payload);
    case NotificationKind.CustomerService:
      return openCustomerService(payload);
    case NotificationKind.WebPage:
      return payload.url && NavigationHelper.pushToWebView('', payload.url);
  }
}
