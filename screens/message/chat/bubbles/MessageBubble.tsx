import type { ReactNode } from 'react';
import { ChatContentType } from '#/core/api/imservice/chatMessage';
import type { BubbleProps } from './BubbleFrame';
import { OrderChatGoodsInfo } from './OrderChatGoodsInfo';
import { OrderChatImageMessage } from './OrderChatImageMessage';
import { OrderChatTextMessage } from './OrderChatTextMessage';
import { OrderChatVideoMessage } from './OrderChatVideoMessage';
import type { RichInputs } from './RichBody';

/** What a chat passes to its bubbles. */
export interface BubbleInputs extends RichInputs {
  /** Draws an order card. Only the order chat has the data for it. */
  renderOrderCard?: (bubble: BubbleProps) => ReactNode;
}

export function MessageBubble({ row, isSender, renderOrderCard, ...rich }: BubbleProps & BubbleInputs) {
  switch (row.content.ContentType) {
    case ChatContentType.Image:
      return <OrderChatImageMessage row={row} isSender={isSender} />;
    case ChatContentType.Video:
      return <OrderChatVideoMessage row={row} isSender={isSender} />;
    case ChatContentType.GoodsCard:
      return <OrderChatGoodsInfo row={row} isSender={isSender} />;
    case ChatContentType.OrderCard:
      return renderOrderCard?.({ row, isSender });
    default:
      return <OrderChatTextMessage row={row} isSender={isSender} {...rich} />;
  }
}
