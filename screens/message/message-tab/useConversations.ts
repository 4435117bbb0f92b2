import { chatApi } from '#/core/api/imservice/chat';
import { type ChatMessage, type ChatMessageContent, ChatMessageType } from '#/core/api/imservice/chatMessage';
import { conversationsApi } from '#/core/api/imservice/conversations';
import type { ReadReceipt } from '#/core/api/imservice/hub';
import { AfterSaleBusinessID, IMBusinessID, OrderBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { isShortPage } from '#/core/hooks/endRules';
import { keeping, type Page, type PageAnswer, type PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { call } from '#/core/request/call';
import { NO_ANSWER } from '#/core/request/outcome';
import { readRecord } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CASE_ADDITIONS, unreadIn } from '#/screens/message/conversations/rules';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import { useOrderStates } from '#/screens/message/conversations/useOrderStates';
import {
  byLastMessage,
  type Conversation,
  concerns,
  conversationKey,
  groupsOf,
  handleReceiveMsg,
  withAnnounced,
} from './conversation';
import { withRecords } from './withRecords';

const PARTNER_ADDITIONS = ['gameInfo', 'Title', 'Price', 'ShopPicture', 'UserName', 'Img'] as const;

/** Without these fields, a partner would show as offline. */
const PRESENCE = ['IsOnline', 'OfflineMsg', 'IsLogin', 'TimeForNowMinusSignoutTime'] as const;

const isOrderNotice = ({ BusinessId, Content }: ChatMessage) =>
  BusinessId === OrderBusinessID && readRecord<ChatMessageContent>(Content)?.Type === ChatMessageType.Notice;

/**
 * The recent conversations of the token's user. The tab's own hub client keeps them up to date. That client receives
 * news of every order, whatever screen is in front. So it also tells the other screens which orders have changed.
 */
export function useConversations(UserToken: string, onConnected: () => void) {
  async function getSessionList(
    PageIndex: number,
    context: PageContext<Conversation>,
  ): PageAnswer<Page<Conversation> & { next?: number }> {
    const query = { UserToken, PageSize: PAGE_SIZE, PageIndex };
    const answer = await call(conversationsApi.recent, query, context.options);
    if (!context.isCurrent()) return NO_ANSWER;
    // A refusal ends the list until it is next reloaded.
    if (!answer.ok) return answer.kind === 'refusal' ? { rows: [], ended: true, keepsRows: true } : answer;
    const page = answer.data?.PageResult ?? [];
    const found = await withRecords(page, list.currentRows(), context);
    if (!('rows' in found)) return found;
    const ended = isShortPage(page, PAGE_SIZE);
    // This page adds no row, and a list that has not grown never asks for more. So load the next page here.
    if (found.rows.length === 0 && !ended) return getSessionList(PageIndex + 1, context);
    return { ...found, ended, next: PageIndex + 1 };
  }

  const isInFront = useScreenFocused();
  const list = usePagedList<Conversation>({
    key: UserToken,
    enabled: UserToken !== '',
    keyOf: conversationKey,
    recall: keeping(...CASE_ADDITIONS, ...PARTNER_ADDITIONS, ...PRESENCE),
    sorted: byLastMessage,
    load: getSessionList,
  });

  useOrderStates(list, ({ BusinessId, BusinessCode }) =>
    BusinessId === OrderBusinessID ? BusinessCode : undefined,
  );

  /** Reloads the list. Behind another screen, the list reloads when the user returns. */
  const catchUp = () => isInFront && void list.reload();

  function onMessage(message: ChatMessage) {
    const isListed = list.currentRows().some((row) => concerns(row, message));
    list.applyUpdate((rows) => handleReceiveMsg(rows, message));
    // The service now lists this conversation first, so the pages still to be loaded won't contain it.
    if (!isListed && message.Content) catchUp();
    if (isOrderNotice(message))
      appEvents.emit('orderChanged', { orderId: message.BusinessCode, isNotice: true });
  }

  /**
   * Reloads a row's unread count. Any member may have read the group, and only the service knows the viewer's count.
   */
  async function recount({ BusinessId, GroupId = '' }: ReadReceipt) {
    const row = list.currentRows().find((each) => each.UnreadNum && groupsOf(each).includes(GroupId));
    if (!row) return;
    const groupIds = groupsOf(row);
    const query = { GroupIdList: groupIds, UserToken, BusinessId };
    const counts = await call(chatApi.unread, query, { isSilent: true });
    if (!counts.ok) return;
    const UnreadNum = unreadIn(groupIds, counts.data ?? []);
    // If messages have arrived since the request, its count is outdated.
    const isAsAsked = (each: Conversation) =>
      conversationKey(each) === conversationKey(row) && each.UnreadNum === row.UnreadNum;
    list.applyUpdate((rows) => rows.map((each) => (isAsAsked(each) ? { ...each, UnreadNum } : each)));
  }

  function onHubConnected() {
    // Events are not delivered while disconnected, so load again.
    catchUp();
    appEvents.emit('orderChanged', { isNotice: true });
    onConnected();
  }

  useHubEvents(
    {
      message: onMessage,
      receiveMessage: onMessage,
      freeMsg: () => list.reload(),
      freeMsgBusiness(notice) {
        if (notice.BusinessId === IMBusinessID) list.applyUpdate((rows) => withAnnounced(rows, notice));
        else void list.reload();
        const { OrderId: orderId } = readRecord<{ OrderId: string }>(notice.Content) ?? {};
        if (notice.BusinessId === AfterSaleBusinessID && orderId)
          appEvents.emit('orderChanged', { orderId, isNotice: true });
      },
      receiveMsgRead: recount,
      closeChatBusiness({ BusinessId, GroupId }) {
        if (BusinessId === IMBusinessID) list.drop((row) => row.GroupId === GroupId);
      },
    },
    { session: UserToken || null, onConnected: onHubConnected },
  );

  const remove = useThrottledPress(async ({ GroupId }: Conversation) => {
    if (!GroupId) return;
    ToastUtil.showLoading();
    const removal = await call(conversationsApi.remove, { GroupId, UserToken });
    if (!removal.ok) return list.reload();
    ToastUtil.hideAllTips();
    list.drop((row) => row.GroupId === GroupId);
  }, 1000);

  return { list, remove };
}
