import { useState } from 'react';
import { CancelFrom, OrderCancelDialog } from '#/components/order/cancel/OrderCancelDialog';
import { ChatUserType } from '#/core/api/imservice/chatMessage';
import { appEvents } from '#/core/events/appEvents';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { isRouteOpen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import type { BubbleInputs } from '#/screens/message/chat/bubbles/MessageBubble';
import { ChatPage } from '#/screens/message/chat/ChatPage';
import { MarqueeBar } from '#/screens/message/chat/MarqueeBar';
import { ChatUnavailable } from './ChatUnavailable';
import { OrderChatActionBar } from './OrderChatActionBar';
import { OrderChatCard } from './OrderChatCard';
import { QuickReplies } from './QuickReplies';
import { useChatOrder } from './useChatOrder';
import { useOrderChat } from './useOrderChat';
import { useOrderChatTexts } from './useOrderChatTexts';

type Props = ScreenProps<'OrderServiceChatDetail'>;

const MENTION_LIST = [{ name: '客服', type: String(ChatUserType.Service) }];

function openLink(url: string) {
  if (!isRouteOpen('webView')) NavigationHelper.pushToWebView('', url);
}

export function OrderServiceChatDetail({ route }: Props) {
  const { orderId, isBuyerSeller, buyerSellerGroupID, serviceGroupID } = route.params;
  const groupId = isBuyerSeller ? buyerSellerGroupID : serviceGroupID;
  if (!buyerSellerGroupID && !serviceGroupID) return <ChatUnavailable />;
  // A notification can hand an open screen another order, of which nothing held here may be kept.
  return <OrderChat key={`${orderId} ${groupId}`} route={route} />;
}

function OrderChat({ route }: Pick<Props, 'route'>) {
  const { params } = route;
  const { orderId, roleType, isBuyerSeller } = params;
  const chatOrder = useChatOrder(route);
  const chat = useOrderChat(route, chatOrder);
  const { prompt, replies, sendAutoReply } = useOrderChatTexts(params);

  /** The card whose request the seller is about to agree to. */
  const [cancelCardId, setCancelCardId] = useState<string>();
  const orderState = chatOrder.order?.Status;

  function onCancelled(id: string) {
    setCancelCardId(undefined);
    appEvents.emit('orderChatAgreeCancel', { id });
    chat.end();
  }

  const bubbles: BubbleInputs = {
    orderState,
    mentionList: isBuyerSeller ? MENTION_LIST : undefined,
    aClick: openLink,
    renderOrderCard: (bubble) => (
      <OrderChatCard
        {...bubble}
        orderId={orderId}
        roleType={roleType}
        orderState={orderState}
        aClick={openLink}
        agreeCancel={setCancelCardId}
      />
    ),
  };

  return (
    <>
      <ChatPage
        chat={chat}
        bubbles={bubbles}
        endText="订单已关闭，无法发起会话，如需帮助，"
        header={
          <>
            <MarqueeBar html={prompt} />
            <OrderChatActionBar params={params} chatOrder={chatOrder} />
          </>
        }
        shortcuts={replies.length > 0 && <QuickReplies replies={replies} sendTextMsg={sendAutoReply} />}
      />
      {cancelCardId !== undefined && (
        <OrderCancelDialog
          visible
          orderId={orderId}
          from={CancelFrom.BuyersRequest}
          messageId={cancelCardId}
          onSaveImgCode={() => onCancelled(cancelCardId)}
          cancelClick={() => setCancelCardId(undefined)}
        />
      )}
    </>
  );
}
