import { htmlDecode } from '#/core/text/html';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';
import { OrderChatMessageBigImage } from './OrderChatMessageBigImage';

export function RobotChatImageView({ message, isSender }: BubbleProps) {
  return (
    <BubbleFrame message={message} isSender={isSender}>
      <OrderChatMessageBigImage content={htmlDecode(message.Content)} />
    </BubbleFrame>
  );
}
