/*
 * Shows a message whose whole content is a picture's address, decoding HTML entities such as &amp;
 * in it first.
 */
import { OrderChatMessageBigImage } from '#/components/chat/OrderChatMessageBigImage';
import { htmlDecode } from '#/core/text/html';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

export function RobotChatImageView({ message, isSender }: BubbleProps) {
  return (
    <BubbleFrame message={message} isSender={isSender}>
      <OrderChatMessageBigImage content={htmlDecode(message.Content)} />
    </BubbleFrame>
  );
}
