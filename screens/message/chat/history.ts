import dayjs from 'dayjs';
import { NEWEST_PAGE } from '#/core/api/imservice/chat';
import { type ChatMessage, ChatMessageType } from '#/core/api/imservice/chatMessage';
import { isOthersOf } from './receive';
import type { ChatSetup } from './setup';
import { type ChatState, type Step, withEnd } from './state';
import { type ChatRow, getRealMsg, withNewest, withOlder } from './transcript';

export const PAGE_SIZE = 20;

/** On opening, a notice as young as this may have followed what the screen had loaded before it was connected. */
const FRESH_SECONDS = 60;

/** A page of the history, with what was known when it was asked for. */
export interface HistoryPage {
  messages: readonly ChatMessage[];
  /** Before which message it ends, or `NEWEST_PAGE`. */
  MsgNum: number;
  /** The last message held. */
  lastHeld: number;
  /** The chat had been open before, so that whatever is new has been missed. */
  isReturn: boolean;
}

export const lastHeldOf = ({ rows }: ChatState) => rows.at(-1)?.message.MsgNum ?? 0;

/** What a page of the history does to the chat. */
export function receivePage(
  state: ChatState,
  { messages, MsgNum, lastHeld, isReturn }: HistoryPage,
  setup: ChatSetup,
): Step {
  const isKept = (row: ChatRow) =>
    !(setup.heedsGroupEvents && row.content.Type === ChatMessageType.GroupEvent) &&
    (setup.keepsInHistory?.(row, state.ownMark) ?? true);
  const page = getRealMsg(messages, setup.cardKinds, isOthersOf(state)).filter(isKept);
  // A page is full by what came, not by what is kept; and one with nothing to draw still leads on.
  const oldest = page[0]?.message ?? messages[0];
  const next = { ...state, cursor: messages.length === PAGE_SIZE ? oldest?.MsgNum : undefined };
  if (MsgNum !== NEWEST_PAGE) return { state: { ...next, rows: withOlder(state.rows, page) }, effects: [] };

  const isNews = ({ content, message }: ChatRow) =>
    content.Type === ChatMessageType.Notice &&
    (message.MsgNum ?? 0) > lastHeld &&
    (isReturn || dayjs().diff(message.CreateDate, 'second') < FRESH_SECONDS);
  const rows = withNewest(state.rows, page, messages.at(-1)?.MsgNum ?? 0);
  const start = messages[0]?.MsgNum ?? 0;
  const older = state.rows.filter(({ message }) => (message.MsgNum ?? 0) < start);
  return {
    // Whoever reads further up is left there, unless something is missing in between.
    state: isReturn && start <= lastHeld ? { ...state, rows: [...older, ...rows] } : withEnd(next, rows),
    effects: page.some(isNews) ? [{ kind: 'announce' }] : [],
  };
}
