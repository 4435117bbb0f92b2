import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { chatApi } from '#/core/api/imservice/chat';
import { chatTitle } from '#/core/chat/groups';
import { AfterSaleBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { openRoutes, pushScreen, returnTo } from '#/core/navigation/navigate';
import type { AfterSaleChatParams } from '#/core/navigation/params/message';
import { call } from '#/core/request/call';
import { readRecord } from '#/core/text/json';
import { type Chat, useChat } from '#/screens/message/chat/useChat';
import { useGroupSwitch } from '#/screens/message/chat/useGroupSwitch';
import { closedFromStart, END_TEXTS, hasEnded, openGroupOf, readCaseGroup } from './closing';

/** What a notice about a case may say. */
interface CaseNews {
  OrderId: string;
  State: string;
  IsChatBuyAndSell: number;
  /** 1 when another agent has taken the case over. */
  isTransferOrder: number;
}

const getUserBuyerCanChat = (id: string) =>
  call(serviceInfoApi.list, { PageIndex: 1, PageSize: PAGE_SIZE, id });

/** Goes back when this case's other chat lies directly below, so that two screens are the most there are. */
function switchGroup(params: AfterSaleChatParams) {
  const below = openRoutes().at(-2);
  const isOther = (open: AfterSaleChatParams) => open === below?.params && open.afterID === params.afterID;
  if (returnTo('AfterOrderChatDetail', isOther)) return appEvents.emit('AfterOrderChatUnReadNum');

  const { lastId: _lastId, goodPrice = 0, ...kept } = params;
  const isBuyerSeller = !params.isBuyerSeller;
  pushScreen('AfterOrderChatDetail', {
    ...kept,
    goodPrice,
    isBuyerSeller,
    title: chatTitle(isBuyerSeller, params.roleType),
  });
}

/** The conversation in one of a case's two groups, and the header that leads to the other. */
export function useCaseChat(params: AfterSaleChatParams) {
  const { afterID, orderId, roleType, buyerSellerGroupID, serviceGroupID, isBuyerSeller = false } = params;
  const navigation = useNavigation();
  const groupId = openGroupOf(params) ?? '';
  /** Set for good, with the reason, once the chat is known to be closed. */
  const [endText, setEndText] = useState(() => closedFromStart(params));

  // Customer service can forbid and allow the parties' talk while the case runs; its newest word counts.
  const [announcedLeave, setAnnouncedLeave] = useState<number>();
  const check = useLoad(() => getUserBuyerCanChat(afterID), {
    enabled: groupId !== '',
  });
  const isBlocked = isBuyerSeller && (announcedLeave ?? check.data?.PageResult?.[0]?.IsChatBuyAndSell) === 0;

  const chat: Chat = useChat({
    businessId: AfterSaleBusinessID,
    groupId,
    session: groupId ? 0 : null,
    otherGroup: { id: isBuyerSeller ? serviceGroupID : buyerSellerGroupID, businessId: AfterSaleBusinessID },
    groupEvents: 'hide',
    async loadGroup() {
      const groups = await call(chatApi.groupInfos, { GroupId: [groupId], BusinessId: AfterSaleBusinessID });
      return groups.ok ? readCaseGroup(groups.data?.[0], params) : undefined;
    },
    onBusinessNotice({ Type, Content }) {
      const news = readRecord<CaseNews>(Content);
      if (Type === 0 && news?.isTransferOrder === 1) void chat.getChatGroupInfos();
      if (news?.OrderId !== orderId) return;
      if (news.State === CASE_WAITING) setAnnouncedLeave(news.IsChatBuyAndSell ?? 1);
      if (hasEnded(news.State) && !isBuyerSeller) {
        chat.setClosed(true);
        setEndText(END_TEXTS.caseEnded);
      }
    },
    onStopped: () => setEndText(END_TEXTS.interrupted),
  });
  const { getMsgUnread } = chat;

  useGroupSwitch({
    shown: Boolean(buyerSellerGroupID || serviceGroupID),
    isBuyerSeller,
    roleType,
    unread: chat.otherUnread,
    onPress: () => switchGroup(params),
  });
  useAppEvent('AfterOrderChatUnReadNum', getMsgUnread);
  useEffect(
    () => (isBuyerSeller ? navigation.addListener('blur', () => getMsgUnread()) : undefined),
    [navigation, isBuyerSeller, getMsgUnread],
  );

  const shown: Chat = {
    ...chat,
    closed: chat.closed || isBlocked || endText !== undefined,
    status: groupId ? chat.status : 'ready',
  };
  return { chat: shown, endText: endText ?? END_TEXTS.unavailable };
}
