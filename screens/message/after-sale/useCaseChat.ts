import { useState } from 'react';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { chatApi } from '#/core/api/imservice/chat';
import { showChat } from '#/core/chat/opening';
import { AfterSaleBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { returnBelow } from '#/core/navigation/navigate';
import type { AfterSaleChatParams } from '#/core/navigation/params/message';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { readRecord } from '#/core/text/json';
import { type Chat, useChat } from '#/screens/message/chat/useChat';
import { useGroupSwitch } from '#/screens/message/chat/useGroupSwitch';
import { closedByCase, END_TEXTS, hasEnded, openGroupOf, readCaseGroup } from './closing';

/** What a notice about a case may say. */
interface CaseNews {
  OrderId: string;
  State: string;
  IsChatBuyAndSell: number;
  /** 1 when another agent has taken the case over. */
  isTransferOrder: number;
}

type CaseState = Partial<Pick<CaseNews, 'State' | 'IsChatBuyAndSell'>>;

/** The conversation in one of a case's two groups, and the header that leads to the other. */
export function useCaseChat(params: AfterSaleChatParams) {
  const { afterID, orderId, buyerSellerGroupID, serviceGroupID, isBuyerSeller = false } = params;
  const groupId = openGroupOf(params) ?? '';
  const [isInterrupted, setInterrupted] = useState(false);
  /**
   * The newest state of the case. Customer service can end the case, and can forbid or allow buyer and seller to chat.
   */
  const [known, setKnown] = useState<CaseState>({
    State: params.orderState,
    IsChatBuyAndSell: params.isChatBuyAndSell,
  });
  const current = { ...params, orderState: known.State, isChatBuyAndSell: known.IsChatBuyAndSell };
  const endText = isInterrupted ? END_TEXTS.interrupted : closedByCase(current);

  async function getUserBuyerCanChat(options: CallOptions, isCurrent: () => boolean) {
    const query = { PageIndex: 1, PageSize: PAGE_SIZE, id: afterID };
    const answer = await call(serviceInfoApi.list, query, options);
    const found = answer.ok ? answer.data?.PageResult?.[0] : undefined;
    if (found && isCurrent()) setKnown(found);
    return answer;
  }
  const check = useLoad(getUserBuyerCanChat, { enabled: groupId !== '' });

  const chat: Chat = useChat({
    businessId: AfterSaleBusinessID,
    groupId,
    session: groupId ? 0 : null,
    otherGroup: { id: isBuyerSeller ? serviceGroupID : buyerSellerGroupID, businessId: AfterSaleBusinessID },
    reloadsOnGroupEvents: true,
    async loadGroup(options) {
      const query = { GroupId: [groupId], BusinessId: AfterSaleBusinessID };
      const groups = await call(chatApi.groupInfos, query, options);
      return groups.ok ? { ok: true, data: readCaseGroup(groups.data?.[0], current) } : groups;
    },
    onBusinessNotice({ Type, Content }) {
      const news = readRecord<CaseNews>(Content);
      if (Type === 0 && news?.isTransferOrder === 1) void chat.getChatGroupInfos();
      if (news?.OrderId !== orderId) return;
      if (news.State === CASE_WAITING) setKnown({ IsChatBuyAndSell: 1, ...news });
      if (hasEnded(news.State)) setKnown((now) => ({ ...now, State: news.State }));
    },
    onStopped: () => setInterrupted(true),
  });

  // The case may have ended, or got an agent, while the user was elsewhere.
  function reloadCase() {
    chat.refreshGroup();
    return check.reload();
  }
  useOrderChanges(reloadCase, { orderId });

  useGroupSwitch({
    params,
    chat,
    shown: Boolean(buyerSellerGroupID || serviceGroupID),
    unreadEvent: 'AfterOrderChatUnReadNum',
    onPress() {
      if (returnBelow('AfterOrderChatDetail', (open) => open.afterID === afterID))
        return appEvents.emit('AfterOrderChatUnReadNum');
      const { lastId: _lastId, ...kept } = params;
      showChat('AfterOrderChatDetail', { ...kept, isBuyerSeller: !isBuyerSeller });
    },
  });

  const shown: Chat = {
    ...chat,
    closed: chat.closed || endText !== undefined,
    status: groupId ? chat.status : 'ready',
  };
  return { chat: shown, endText: endText ?? END_TEXTS.unavailable };
}
