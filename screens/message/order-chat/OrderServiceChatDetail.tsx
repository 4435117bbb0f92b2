/*
 * Puts one order's chat on screen, using either the buyer and seller group or the service group,
 * as the route's isBuyerSeller flag decides. The result of useChatOrder feeds useOrderChat, the
 * action bar and the order cards. When a card asks for agreement to a cancellation, the request is
 * kept in state and opens a dialog, whose onSaveImgCode callback announces the cancellation and
 * ends the chat.
 */
import { useState } from 'react';
import { CancelFrom, OrderCancelDialog } from '#/components/order/cancel/OrderCancelDialog';
import { ChatUserType } from '#/core/api/imservice/chatMessage';
import type { OrderRecord } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { currentRouteName } from '#/core/navigation/navigate';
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

/**
 * Ignores a press while a web view is already the current route, so repeated taps on a link do not
 * stack several pages.
 */
function openLink(url: string) {
  if (currentRouteName() !== 'webView') NavigationHelper.pushToWebView('', url);
}

export function OrderServiceChatDetail({ route }: Props) {
  const { orderId, isBuyerSeller, buyerSellerGroupID, serviceGroupID } = route.params;
  const groupId = isBuyerSeller ? buyerSellerGroupID : serviceGroupID;
  // Covers an empty id as well as a missing one. The check sits outside OrderChat so that its
  // hooks run only once there is a group to talk to.
  if (!groupId) return <ChatUnavailable />;
  // Keyed: a notification can switch an open screen to another order, and no state may carry over.
  return <OrderChat key={`${orderId} ${groupId}`} route={route} />;
}

function OrderChat({ route }: Pick<Props, 'route'>) {
  const { params } = route;
  const { roleType, isBuyerSeller } = params;
  const chatOrder = useChatOrder(route);
  const chat = useOrderChat(route, chatOrder);
  const { prompt, replies, sendAutoReply } = useOrderChatTexts(params);

  /** The request that the seller is about to agree to: its card, and the order as it was then. */
  const [asked, setAsked] = useState<{ cardId: string; order: OrderRecord }>();
  const { order } = chatOrder;

  // Takes the id of the card's message, not of the order. Clearing the request first unmounts the
  // dialog; listeners are then told which card was agreed to before the chat ends.
  function onCancelled(id: string) {
    setAsked(undefined);
    appEvents.emit('orderChatAgreeCancel', { id });
    chat.end();
  }

  const bubbles: BubbleInputs = {
    orderState: order?.Status,
    mentionList: isBuyerSeller ? MENTION_LIST : undefined,
    aClick: openLink,
    // Draws nothing until the order is there. The callback closes over the order of this render,
    // so a later refresh of chatOrder does not change what an open dialog shows.
    renderOrderCard: (bubble) =>
      order && (
        <OrderChatCard
          {...bubble}
          order={order}
          roleType={roleType}
          aClick={openLink}
          agreeCancel={(cardId) => setAsked({ cardId, order })}
        />
      ),
  };

  // The dialog is mounted only while a request is pending, so dismissing it through cancelClick
  // drops the request and leaves the chat running.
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
      {asked && (
        <OrderCancelDialog
          visible
          order={asked.order}
          from={CancelFrom.BuyersRequest}
          messageId={asked.cardId}
          onSaveImgCode={() => onCancelled(asked.cardId)}
          cancelClick={() => setAsked(undefined)}
        />
      )}
    </>
  );
}
