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
 * Returns a row for each message that this chat can show. Skips unreadable and deleted messages, and kinds that this
 * chat does not draw. `isOtherUsers` tells which messages come from another user, not from the service.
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

/** Inserts a live message by its number. Searches from the end, since such a message is nearly always the newest. */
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

/** Replaces the rows by the newest page, but keeps newer messages and read marks that arrived while it loaded. */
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
