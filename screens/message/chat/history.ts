import dayjs from 'dayjs';
import { NEWEST_PAGE } from '#/core/api/imservice/chat';
import { type ChatMessage, ChatMessageType } from '#/core/api/imservice/chatMessage';
import { isOthersOf } from './receive';
import type { ChatSetup } from './setup';
import { type ChatState, type Step, withEnd } from './state';
import { type ChatRow, getRealMsg, withNewest, withOlder } from './transcript';

export const PAGE_SIZE = 20;

/**
 * When a chat opens, a notice younger than this counts as new. The screen may have loaded its data before the notice.
 */
const FRESH_SECONDS = 60;

/** Adds a page of the history to the chat. `MsgNum` is the message before which the page ends, or `NEWEST_PAGE`. */
export function receivePage(
  state: ChatState,
  MsgNum: number,
  messages: readonly ChatMessage[],
  setup: ChatSetup,
): Step {
  const isKept = (row: ChatRow) =>
    !(setup.reloadsOnGroupEvents && row.content.Type === ChatMessageType.GroupEvent) &&
    (setup.keepsInHistory?.(row, state.ownMark) ?? true);
  const page = getRealMsg(messages, setup.cardKinds, isOthersOf(state)).filter(isKept);
  // To see whether the page is full, count all its messages, not only the shown ones. Otherwise older pages could be
  // missed.
  const oldest = page[0]?.message ?? messages[0];
  const next = { ...state, cursor: messages.length === PAGE_SIZE ? oldest?.MsgNum : undefined };
  if (MsgNum !== NEWEST_PAGE) return { state: { ...next, rows: withOlder(state.rows, page) }, effects: [] };

  const { missingAfter = 0 } = state;
  const isReturn = missingAfter > 0;
  const isNews = ({ content, message }: ChatRow) =>
    content.Type === ChatMessageType.Notice &&
    (message.MsgNum ?? 0) > missingAfter &&
    (isReturn || dayjs().diff(message.CreateDate, 'second') < FRESH_SECONDS);
  const rows = withNewest(state.rows, page, messages.at(-1)?.MsgNum ?? 0);
  const start = messages[0]?.MsgNum ?? 0;
  const older = state.rows.filter(({ message }) => (message.MsgNum ?? 0) < start);
  // After a reconnect the reader keeps their place, unless messages are missing in between.
  const staysInPlace = isReturn && start <= missingAfter;
  const shown = staysInPlace ? { ...state, rows: [...older, ...rows] } : withEnd(next, rows);
  return {
    state: { ...shown, missingAfter: undefined, status: 'ready' },
    effects: [...(page.some(isNews) ? [{ kind: 'announce' } as const] : []), { kind: 'acknowledgeAll' }],
  };
}
