import { useEffect, useState } from 'react';
import { ChatContentType, type ChatMessage, READ } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice } from '#/core/api/imservice/hub';
import { orderChatApi } from '#/core/api/order/orderChat';
import { showChat } from '#/core/chat/opening';
import { OrderBusinessID } from '#/core/constants/settings';
import { appEvents } from '#/core/events/appEvents';
import { closeScreen, returnBelow } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { readRecord } from '#/core/text/json';
import { SERVICE_MENTION } from '#/screens/message/chat/content';
import type { GroupReading } from '#/screens/message/chat/setup';
import { type Chat, useChat } from '#/screens/message/chat/useChat';
import { useGroupSwitch } from '#/screens/message/chat/useGroupSwitch';
import { agentAmong, readGroups } from './readGroups';
import type { ChatOrder } from './useChatOrder';

const CARD_KINDS = [ChatContentType.GoodsCard, ChatContentType.OrderCard];

/** In a notice about an order: buyer and seller may talk to each other. */
const PARTNER_REACHABLE = 1;

/** The conversation in one of an order's two groups, and the header that leads to the other. */
export function useOrderChat(
  { key, params }: ScreenProps<'OrderServiceChatDetail'>['route'],
  order: ChatOrder,
): Chat {
  const { orderId, isBuyerSeller = false } = params;
  const { buyerSellerGroupID, serviceGroupID } = params;
  const otherGroupId = isBuyerSeller ? serviceGroupID : buyerSellerGroupID;
  const [isStopped, setStopped] = useState(false);
  const [hasSwitch, setSwitch] = useState(isBuyerSeller || Boolean(params.isBuyerSellerCanChat));
  /** The hub's id of the agent in the group of buyer and seller. An agent can join while the chat is open. */
  const [agentMark, setAgentMark] = useState(params.serviceMemberMark);

  async function loadGroup(options?: CallOptions): Promise<Outcome<GroupReading>> {
    const groups = await call(orderChatApi.myGroups, { Type: 1, Id: orderId }, options);
    if (!groups.ok) return groups;
    setAgentMark(agentAmong(groups.data));
    return { ok: true, data: readGroups(groups.data, isBuyerSeller) };
  }

  function receiptAddressee({ State, SenderMark }: ChatMessage, partnerMark: string) {
    if (!isBuyerSeller) return partnerMark;
    if (State === READ) return undefined;
    return agentMark && SenderMark === agentMark ? agentMark : partnerMark;
  }

  function onBusinessNotice({ BusinessId, BusinessCode, Content }: BusinessNotice) {
    if (BusinessId !== OrderBusinessID || BusinessCode !== orderId) return;
    if (isBuyerSeller) closeScreen(key);
    else setSwitch(readRecord<{ state: number }>(Content)?.state === PARTNER_REACHABLE);
  }

  const chat = useChat({
    businessId: OrderBusinessID,
    groupId: (isBuyerSeller ? buyerSellerGroupID : serviceGroupID) ?? '',
    otherGroup: { id: otherGroupId },
    session: order.status === 'ready' ? 0 : null,
    slot: 'message',
    joinMethod: 'joinDialogGroup',
    omitsBusinessId: true,
    cardKinds: CARD_KINDS,
    reloadsOnGroupEvents: true,
    readByReceiver: { onReceipt: true, onEmptyMessage: isBuyerSeller },
    loadGroup,
    receiptAddressee,
    onBusinessNotice,
    onAnnouncement: () => appEvents.emit('orderChanged', { orderId, isNotice: true }),
    onStopped: () => setStopped(true),
  });

  function reloadChat() {
    // The hub had ended this chat, but the order may have opened it again.
    if (isStopped) chat.retry();
    else chat.refreshGroup();
    setStopped(false);
    return order.refresh();
  }
  useOrderChanges(reloadChat, { orderId });

  useGroupSwitch({
    params,
    chat,
    shown: hasSwitch && Boolean(otherGroupId),
    unreadEvent: 'orderServiceChatUnReadNum',
    onPress() {
      if (returnBelow('OrderServiceChatDetail', (open) => open.orderId === orderId)) return;
      showChat('OrderServiceChatDetail', { ...params, isBuyerSeller: !isBuyerSeller });
    },
  });
  useEffect(() => () => appEvents.emit('orderServiceChatUnReadNum'), []);
  useEffect(() => {
    if (!isBuyerSeller) void call(orderChatApi.reportOpening, { orderId });
  }, [isBuyerSeller, orderId]);

  return {
    ...chat,
    status: order.status === 'failed' ? 'failed' : chat.status,
    retry: order.status === 'failed' ? order.retry : chat.retry,
    sendText: (text) =>
      chat.sendText(text, text.includes(SERVICE_MENTION.placeholder) ? agentMark : undefined),
  };
}
