import {
  ChatContentType,
  type ChatGroupMember,
  type ChatMessage,
  type ChatMessageContent,
  ChatMessageType,
  ChatUserType,
  OrderCardKind,
  type OrderChatCardContent,
} from '#/core/api/imservice/chatMessage';
import { readRecord, textOf } from '#/core/text/json';

/** What a message's `Content` says; nothing when it cannot be read. A missing body reads as "". */
export function readContent(text: string | null | undefined) {
  const content = readRecord<ChatMessageContent>(text);
  return content && { ...content, MsgContent: textOf(content.MsgContent) };
}

export type Content = NonNullable<ReturnType<typeof readContent>>;

/** The marks of the members who write what they like: buyers and sellers, but not customer service. */
export const userMarksOf = (members: readonly ChatGroupMember[]) =>
  members.filter(({ UserType }) => UserType !== ChatUserType.Service).map(({ UserMark }) => UserMark);

const TEXTS: unknown[] = [ChatContentType.Text, ChatContentType.OtherText];

const LINK = /<a\b[^<>]*>[^<>]*<\/a>|<\/?a\b[^<>]*>/gi;

/** A link can name any place and lead to another, so its address stands in sight. */
const withOpenAddresses = (body: string) =>
  body.replace(LINK, (link) => {
    const address = /https?:\/\/[^\s"'<>]+/i.exec(link)?.[0] ?? '';
    const words = link.replace(/<[^<>]*>/g, '');
    return ` ${words === address ? '' : words} ${address} `;
  });

/**
 * What another user has sent, read as theirs whatever it says of itself: their own client wrote it. A notice becomes
 * a text, and so do the words of an order card, which only the order service makes. A request to cancel stays a card,
 * since all that it shows is asked of that service.
 */
export function asUsersOwn(content: Content): Content {
  const card = readRecord<OrderChatCardContent>(content.MsgContent);
  const isWorded =
    content.ContentType === ChatContentType.OrderCard && card?.SubType !== OrderCardKind.CancelRequest;
  const body = isWorded ? textOf(card?.Text) : content.MsgContent;
  const isText = isWorded || TEXTS.includes(content.ContentType);
  return {
    ...content,
    ...(isWorded && { ContentType: ChatContentType.Text }),
    MsgContent: isText ? withOpenAddresses(body) : body,
    Type: content.Type === ChatMessageType.Notice ? ChatMessageType.User : content.Type,
  };
}

export const senderName = ({ SenderNickname, SendNickname }: ChatMessage) =>
  textOf(SenderNickname || SendNickname);

const SERVICE_NAMES = /系[统統]|客服/;

/** Another user's message. Users name themselves, and one who goes by a name of the service loses it. */
export function underUsersName(message: ChatMessage): ChatMessage {
  const letters = senderName(message).replace(/[^\u4e00-\u9fa5]/g, '');
  return SERVICE_NAMES.test(letters) ? { ...message, SenderNickname: '对方' } : message;
}

/** How a mention of customer service travels, and how it shows. */
export const SERVICE_MENTION = { placeholder: '[@usertype3]', text: '@客服', color: '#1677FF' };
