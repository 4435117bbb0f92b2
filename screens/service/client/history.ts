import {
  ControlDialogType,
  ServiceAppType,
  type ServiceChatMessage,
  ServiceType,
} from '#/core/api/consult/serviceChat';
import { isRecord, parseJson } from '#/core/text/json';
import { type ChatItem, readMessage, toItem } from './items';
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

const holds = (items: readonly ChatItem[]) => {
  const held = new Set(items.map((item) => (item.type ? undefined : idOf(item))));
  return (message: ServiceChatMessage) => {
    const id = idOf(message);
    return id !== undefined && held.has(id);
  };
};

/** Whether a history brings a message that has already arrived by itself. Not all of those are numbered. */
function brings(history: readonly ServiceChatMessage[], arrived: ServiceChatMessage) {
  const id = idOf(arrived);
  return history.some((message) =>
    id
      ? idOf(message) === id
      : message.Content === arrived.Content &&
        message.CreateTime === arrived.CreateTime &&
        message.SenderType === arrived.SenderType,
  );
}

/** Takes in a batch. Numbered messages are history, others are news. */
export function withBatch(state: ChatState, records: readonly ServiceChatMessage[]): Step {
  const { awaited } = state;
  const batch = records.filter(isShown);
  if (batch.length === 0) {
    // The latest history may hold nothing to show. What comes next is then an older page.
    const isHistory = Boolean(records.at(-1)?.SerialNumber);
    return { state: isHistory ? { ...state, awaited: undefined } : state, effects: [] };
  }
  const scrolled = (next: ChatState): Step => ({ state: next, effects: [{ kind: 'scrollToEnd' }] });
  if (!batch.at(-1)?.SerialNumber) return scrolled(withItems(state, { after: batch.map(toItem) }));

  const earlier = state.items.filter(({ key }) => !awaited || (!awaited.replaces && key < awaited.since));
  const isHeld = holds(earlier);
  const fresh = batch.filter((message) => !isHeld(message)).map(toItem);
  if (!awaited) {
    const longer = withItems(state, { before: fresh });
    return state.items.length === 0 ? scrolled(longer) : { state: longer, effects: [] };
  }

  // The history may hold what the hub has said since, but never what the screen has added.
  const added = state.items.filter(
    (item) => item.key >= awaited.since && (item.type || !brings(batch, item)),
  );
  const latest = withItems(
    { ...state, awaited: undefined, isComplete: false, items: earlier },
    { after: fresh },
  );
  return scrolled({ ...latest, items: [...latest.items, ...added] });
}
