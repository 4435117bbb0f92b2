import {
  ChatContentType,
  ChatMessageType,
  OrderCardKind,
  type OrderChatCardContent,
} from '#/core/api/imservice/chatMessage';
import { stripHtml } from '#/core/text/html';
import { readRecord, textOf } from '#/core/text/json';
import { readContent } from './content';

export const CANCEL_REQUEST_HEADING = '买家申请取消订单，等待卖家处理';

const KIND_WORDS: Partial<Record<ChatContentType, string>> = {
  [ChatContentType.Image]: '[图片]',
  [ChatContentType.Video]: '[视频]',
  [ChatContentType.GoodsCard]: '[商品信息]',
};

/** The preview text of a conversation's last message. `MessagePreview` draws its emoji and mentions. */
export function handleMessageContentType(text: string | null | undefined): string {
  const content = readContent(text);
  if (!content?.ContentType) return '';
  const { Type, ContentType, MsgContent } = content;
  const isSystems = Type === ChatMessageType.Notice || Type === ChatMessageType.GroupEvent;

  if (ContentType === ChatContentType.Text) return isSystems ? stripHtml(MsgContent) : MsgContent.trim();
  if (ContentType !== ChatContentType.OrderCard || !isSystems) return KIND_WORDS[ContentType] ?? '';
  const card = readRecord<OrderChatCardContent>(MsgContent);
  return card?.SubType === OrderCardKind.CancelRequest
    ? CANCEL_REQUEST_HEADING
    : stripHtml(textOf(card?.Text));
}
