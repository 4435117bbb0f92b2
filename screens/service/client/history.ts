import {
  ControlDialogType,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { isRecord, parseJson } from '#/core/text/json';
import { type ChatItem, type MessageItem, readMessage, toItem } from './items';
import { type ChatState, type Step, withItems } from './state';

const isShown = ({ AppType, DialogType, Content, ServiceType: by }: ServiceChatMessage) =>
  AppType !== ServiceAppType.Control ||
  (DialogType === ControlDialogType.Notice && Content !== '') ||
  (DialogType === ControlDialogType.RobotNotice && by === ServiceType.Robot);

/** The messages that a `Content` carries instead of a text. Any other list is a text that somebody typed. */
export function readBatch(content: string): ServiceChatMessage[] | undefined {
  const list = parseJson(content);
  const isBatch = Array.isArray(list) && list.every((each) => isRecord(each) && 'AppType' in each);
  return isBatch ? list.map(readMessage) : undefined;
}

const idOf = ({ DialogId, SerialNumber }: ServiceChatMessage) =>
  DialogId && SerialNumber ? `${DialogId} ${SerialNumber}` : undefined;

/** Whether a row shows this message of the history. Not every live message has a number to compare. */
function isIn(row: ChatItem, message: ServiceChatMessage) {
  if (row.type) return false;
  const id = idOf(row);
  return id
    ? idOf(message) === id
    : message.Content === row.Content &&
        message.CreateTime === row.CreateTime &&
        message.SenderType === row.SenderType;
}

/** Splits a history into messages that the rows already show (`again`, by row key) and new ones (`fresh`). */
function compare(rows: readonly ChatItem[], history: readonly ServiceChatMessage[]) {
  const fresh = [...history];
  const again = new Map<number, ServiceChatMessage>();
  for (const row of rows) {
    const place = fresh.findIndex((message) => isIn(row, message));
    const [message] = place < 0 ? [] : fresh.splice(place, 1);
    if (message) again.set(row.key, message);
  }
  return { again, fresh };
}

function withOlder(state: ChatState, page: readonly ServiceChatMessage[]): Step {
  const longer = withItems(state, { before: compare(state.items, page).fresh.map(toItem) });
  return { state: longer, effects: state.items.length === 0 ? [{ kind: 'scrollToEnd' }] : [] };
}

/** A row without a key is new. */
type Row = ChatItem | MessageItem;

/**
 * Merges the latest history into the rows that existed when it was requested. Rows that have arrived since stay below.
 * Rows that the screen itself added stay too, since they lead to an agent.
 */
function withLatest(state: ChatState, since: number, history: readonly ServiceChatMessage[]): Step {
  const held = state.items.filter(({ key }) => key < since);
  const arrived = state.items.filter(({ key }) => key >= since);
  const { again, fresh } = compare(held, history);
  const repeated = compare(arrived, fresh).again;
  const news = arrived.filter(({ key }) => !repeated.has(key));
  const effects: Step['effects'] = fresh.length > 0 ? [{ kind: 'scrollToEnd' }] : [];

  // More was missed than one history contains. Start with it: older messages load only above the top row.
  const isTornOff =
    state.canPull &&
    again.size === 0 &&
    held.some((row) => !row.type && row.DialogId === history[0]?.DialogId);
  if (isTornOff) {
    const added = held.filter(({ type }) => type);
    return { state: withRows(state, [...history.map(toItem), ...added, ...news], false), effects };
  }

  const fitted = held.flatMap((row): Row[] => {
    const message = again.get(row.key);
    if (!message) return [row];
    const place = history.indexOf(message);
    const missed = fresh.splice(0, fresh.filter((each) => history.indexOf(each) < place).length);
    return [...missed.map(toItem), { ...toItem(message), key: row.key }];
  });
  return { state: withRows(state, [...fitted, ...fresh.map(toItem), ...news]), effects };
}

/** The chat with the latest history in it. */
function withRows(state: ChatState, rows: readonly Row[], isComplete = state.isComplete): ChatState {
  let { nextKey } = state;
  const items = rows.map((row) => ('key' in row ? row : { ...row, key: nextKey++ }));
  return { ...state, items, nextKey, isComplete, awaitedSince: undefined };
}

/** Adds a batch of messages. Numbered ones are history, the others are new. */
export function withBatch(state: ChatState, records: readonly ServiceChatMessage[]): Step {
  const { awaitedSince } = state;
  const batch = records.filter(isShown);
  if (batch.length === 0) {
    // Even a history with nothing to show counts as loaded: the next batch is an older page.
    const isHistory = Boolean(records.at(-1)?.SerialNumber);
    return { state: isHistory ? { ...state, awaitedSince: undefined } : state, effects: [] };
  }
  if (!batch.at(-1)?.SerialNumber)
    return { state: withItems(state, { after: batch.map(toItem) }), effects: [{ kind: 'scrollToEnd' }] };
  return awaitedSince === undefined ? withOlder(state, batch) : withLatest(state, awaitedSince, batch);
}
