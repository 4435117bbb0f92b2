import type { ChatMessage, ChatMessageContent } from '#/core/api/imservice/chatMessage';
import { isRecord, parseJson } from '#/core/text/json';

/** The fields of a JSON text from a peer, of which any may be missing; nothing when it holds no object. */
export function readRecord<Fields>(text: string | null | undefined): Partial<Fields> | undefined {
  const parsed = parseJson(text);
  return isRecord(parsed) ? (parsed as Partial<Fields>) : undefined;
}

/** A card's field as a text: a peer may have put anything there. */
export const textOf = (field: unknown) => (['string', 'number'].includes(typeof field) ? String(field) : '');

/** What a message's `Content` says; nothing when it cannot be read. A missing body reads as "". */
export function readContent(text: string | null | undefined) {
  const content = readRecord<ChatMessageContent>(text);
  return content && { ...content, MsgContent: textOf(content.MsgContent) };
}

export type Content = NonNullable<ReturnType<typeof readContent>>;

export const senderName = ({ SenderNickname, SendNickname }: ChatMessage) =>
  textOf(SenderNickname || SendNickname);

/** How a mention of customer service travels, and how it shows. */
export const SERVICE_MENTION = { placeholder: '[@usertype3]', text: '@客服', color: '#1677FF' };
