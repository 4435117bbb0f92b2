import { OrderChatMessageBigImage } from '#/components/chat/OrderChatMessageBigImage';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

export function OrderChatImageMessage({ row, isSender }: BubbleProps) {
  return (
    <BubbleFrame row={row} isSender={isSender}>
      <OrderChatMessageBigImage content={row.content.MsgContent} />
    </BubbleFrame>
  );
}
