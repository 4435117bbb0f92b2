/** The messages that a chat holds, oldest first. Rows keep their identity, so only what changed is drawn again. */
import { ChatContentType, type ChatMessage, READ } from '#/core/api/imservice/chatMessage';
import { asUsersOwn, type Content, readContent, underUsersName } from './content';

export interface ChatRow {
  key: string;
  message: ChatMessage;
  content: Content;
}

const DELETED = 1;
const BUBBLE_KINDS = [
  ChatContentType.Text,
  ChatContentType.OtherText,
  ChatContentType.Image,
  ChatContentType.Video,
];

let unnumbered = 0;

/**
 * The rows of those messages that can be read, are not deleted and are of a kind that this chat draws.
 * `isOtherUsers` tells which come from another user, and not from the service.
 */
export function getRealMsg(
  messages: readonly ChatMessage[],
  cardKinds: readonly ChatContentType[] = [],
  isOtherUsers: (message: ChatMessage) => boolean = () => false,
): ChatRow[] {
  const kinds = [...BUBBLE_KINDS, ...cardKinds];
  return messages.flatMap((message) => {
    const sent = readContent(message?.Content);
    if (!sent || sent.IsDelete === DELETED || !kinds.some((kind) => kind === sent.ContentType)) return [];
    const key = String(message.MsgNum ?? `unnumbered ${++unnumbered}`);
    const row = isOtherUsers(message)
      ? { key, message: underUsersName(message), content: asUsersOwn(sent) }
      : { key, message, content: sent };
    return row.content.MsgContent ? [row] : [];
  });
}

const asRead = (row: ChatRow): ChatRow => ({ ...row, message: { ...row.message, State: READ } });

/** A live message goes last unless it was overtaken, so the search for its place starts at the end. */
export function withLive(rows: readonly ChatRow[], row: ChatRow): readonly ChatRow[] {
  const number = row.message.MsgNum;
  if (typeof number !== 'number') return [...rows, row];
  const before = rows.findLastIndex(({ message }) => (message.MsgNum ?? 0) <= number);
  if (rows[before]?.key === row.key) return rows;
  return [...rows.slice(0, before + 1), row, ...rows.slice(before + 1)];
}

export function withOlder(rows: readonly ChatRow[], page: readonly ChatRow[]): readonly ChatRow[] {
  const held = new Set(rows.map(({ key }) => key));
  return [...page.filter(({ key }) => !held.has(key)), ...rows];
}

/** The newest page replaces what is held, but not the messages and read marks that overtook it. */
export function withNewest(
  rows: readonly ChatRow[],
  page: readonly ChatRow[],
  lastNumber: number,
): readonly ChatRow[] {
  const read = new Set(rows.filter(({ message }) => message.State === READ).map(({ key }) => key));
  return [
    ...page.map((row) => (read.has(row.key) ? asRead(row) : row)),
    ...rows.filter(({ message }) => (message.MsgNum ?? 0) > lastNumber),
  ];
}

/** Marks the messages to one receiver as read, or all when none is named. */
export function withRead(rows: readonly ChatRow[], receiverMark?: string): readonly ChatRow[] {
  const isNews = ({ message }: ChatRow) =>
    message.State !== READ && (receiverMark === undefined || message.ReceiveMark === receiverMark);
  return rows.some(isNews) ? rows.map((row) => (isNews(row) ? asRead(row) : row)) : rows;
}
