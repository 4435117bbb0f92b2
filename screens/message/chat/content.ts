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

/** The parsed `Content` of a message, or `undefined` if it can't be read. A missing body becomes "". */
export function readContent(text: string | null | undefined) {
  const content = readRecord<ChatMessageContent>(text);
  return content && { ...content, MsgContent: textOf(content.MsgContent) };
}

export type Content = NonNullable<ReturnType<typeof readContent>>;

/** The hub's ids of members whose messages are not trusted: buyers and sellers, but not customer service. */
export const userMarksOf = (members: readonly ChatGroupMember[]) =>
  members.filter(({ UserType }) => UserType !== ChatUserType.Service).map(({ UserMark }) => UserMark);

const TEXTS: unknown[] = [ChatContentType.Text, ChatContentType.OtherText];

const LINK = /<a\b[^<>]*>[^<>]*<\/a>|<\/?a\b[^<>]*>/gi;

/** Shows each link's URL, since the link's own text can name another one. */
const withOpenAddresses = (body: string) =>
  body.replace(LINK, (link) => {
    const address = /https?:\/\/[^\s"'<>]+/i.exec(link)?.[0] ?? '';
    const words = link.replace(/<[^<>]*>/g, '');
    return ` ${words === address ? '' : words} ${address} `;
  });

/**
 * Makes sure that another user's message does not pass for the service's, since that user's client can send anything. A
 * notice becomes an ordinary message. An order card becomes a text, since only the order service may create cards. A
 * cancel request stays a card: all that it shows is loaded from the order service.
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

/** Returns another user's message. Users choose their own names, so a name that imitates the service is replaced. */
export function underUsersName(message: ChatMessage): ChatMessage {
  const letters = senderName(message).replace(/[^\u4e00-\u9fa5]/g, '');
  return SERVICE_NAMES.test(letters) ? { ...message, SenderNickname: '对方' } : message;
}

/** A mention of customer service: the placeholder that is sent, and the text that shows. */
export const SERVICE_MENTION = { placeholder: '[@usertype3]', text: '@客服', color: '#1677FF' };
