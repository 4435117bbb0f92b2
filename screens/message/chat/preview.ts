import {
  ChatContentType,
  ChatMessageType,
  OrderCardKind,
  type OrderChatCardContent,
} from '#/core/api/imservice/chatMessage';
import { IMBusinessID } from '#/core/constants/settings';
import { readRecord } from '#/core/text/json';
import { readContent } from './content';

export const CANCEL_REQUEST_HEADING = '买家申请取消订单，等待卖家处理';

const KIND_WORDS: Partial<Record<ChatContentType, string>> = {
  [ChatContentType.Image]: '[图片]',
  [ChatContentType.Video]: '[视频]',
  [ChatContentType.GoodsCard]: '[商品信息]',
};

/** The words that stand for a conversation's last message. `MessagePreview` draws their emoji and mentions. */
export function handleMessageContentType(text: string | null | undefined, businessId = ''): string {
  const content = readContent(text);
  if (!content?.ContentType) return '';
  const { Type, ContentType } = content;
  const body = content.MsgContent.trim();

  if (Type !== ChatMessageType.Notice && Type !== ChatMessageType.GroupEvent) {
    return ContentType === ChatContentType.Text ? body : (KIND_WORDS[ContentType] ?? '');
  }
  if (ContentType === ChatContentType.Text) return businessId === IMBusinessID ? body : '';
  const card = ContentType === ChatContentType.OrderCard ? readRecord<OrderChatCardContent>(body) : undefined;
  return card?.SubType === OrderCardKind.CancelRequest ? CANCEL_REQUEST_HEADING : '';
}
