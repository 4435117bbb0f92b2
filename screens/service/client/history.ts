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
  return isBatch ? list.map(readMessage).filter(isShown) : undefined;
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

/** Takes in a batch. Numbered messages are history, others are news. */
export function withBatch(state: ChatState, batch: readonly ServiceChatMessage[]): Step {
  if (batch.length === 0) return { state, effects: [] };
  const scrolled = (next: ChatState): Step => ({ state: next, effects: [{ kind: 'scrollToEnd' }] });
  if (!batch.at(-1)?.SerialNumber) return scrolled(withItems(state, { after: batch.map(toItem) }));

  const settled = { ...state, awaited: undefined };
  if (state.awaited === 'reload' || state.items.length === 0)
    return scrolled(withItems({ ...settled, items: [] }, { before: batch.map(toItem) }));

  const isHeld = holds(state.items);
  const fresh = batch.filter((message) => !isHeld(message)).map(toItem);
  // The newest history may begin with what the former dialog left on the screen.
  if (state.awaited === 'newDialog') return scrolled(withItems(settled, { after: fresh }));
  return { state: withItems(settled, { before: fresh }), effects: [] };
}
