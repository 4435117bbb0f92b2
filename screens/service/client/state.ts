import type { ServiceAgentInfo } from '#/core/api/consult/serviceChat';
import type { ChatItem, LocalItem, MessageItem } from './items';

/** All of a chat that messages change. Each change gives a new state; rows that stay alike keep their identity. */
export interface ChatState {
  /** Oldest first. */
  items: readonly ChatItem[];
  nextKey: number;
  /** Who serves, or served last. Empty until the hub has said. */
  agent: ServiceAgentInfo;
  /** A person serves, and not the robot. */
  isWithAgent: boolean;
  /** HTML snippets, offered while the user types. */
  smartTips: readonly string[];
  /** How many wait before the user. Above 0 the queue shows. */
  queueNumber: number;
  /** The line has been lost since the hub told the user's place. */
  isPlaceInDoubt: boolean;
  isEnded: boolean;
  /** Older messages can be had until a dialog has ended. */
  canPull: boolean;
  /** There are none: the hub has been asked. */
  isComplete: boolean;
  /** The dialog that asks for a rating shows. */
  evaluation?: { CloseDialog: boolean };
  /** The latest history has been asked for, and not an older page. The key of the first row that has come since. */
  awaitedSince?: number;
}

/** What a message asks for beside the new state. */
export type Effect =
  | { kind: 'scrollToEnd' }
  /** Lets the user choose a problem type, for a person to take over. */
  | { kind: 'chooseProblemType' }
  | { kind: 'markRead'; serialNumber: string; agentId: string }
  /** Keeps the text of who serves for the next visit. */
  | { kind: 'rememberAgent'; info: string }
  | { kind: 'takeOverDialog'; dialogId: string }
  | { kind: 'closeDialog' };

export interface Step {
  state: ChatState;
  effects: Effect[];
}

export const initialChat: ChatState = {
  items: [],
  nextKey: 1,
  agent: {},
  isWithAgent: false,
  smartTips: [],
  queueNumber: 0,
  isPlaceInDoubt: false,
  isEnded: false,
  canPull: true,
  isComplete: false,
};

type NewItem = MessageItem | LocalItem;

/** Puts new rows before and after those that are held. */
export function withItems(
  state: ChatState,
  { before = [], after = [] }: { before?: readonly NewItem[]; after?: readonly NewItem[] },
): ChatState {
  const keyed = (items: readonly NewItem[], firstKey: number) =>
    items.map((item, index): ChatItem => ({ ...item, key: firstKey + index }));
  const { nextKey } = state;
  return {
    ...state,
    items: [...keyed(before, nextKey), ...state.items, ...keyed(after, nextKey + before.length)],
    nextKey: nextKey + before.length + after.length,
  };
}

/** The latest history is on its way. */
export const reloading = (state: ChatState): ChatState => ({ ...state, awaitedSince: state.nextKey });

/** On a new line the hub tells a place in the queue anew, or it has been lost. */
export const doubtingPlace = (state: ChatState): ChatState => ({ ...state, isPlaceInDoubt: true });

/** A queue that the hub no longer speaks of must not cover the chat. */
export const withoutLostPlace = (state: ChatState): ChatState =>
  state.isPlaceInDoubt ? { ...state, isPlaceInDoubt: false, queueNumber: 0 } : state;

/** The user starts a new dialog under the old one. */
export const startingAnew = (state: ChatState): ChatState => ({ ...reloading(state), isEnded: false });

/** Offers the problem types. An offer that still stands at the end gives way to the new one. */
export function offering(state: ChatState, offer: LocalItem): ChatState {
  const isRepeated = state.items.at(-1)?.type === offer.type;
  const items = isRepeated ? state.items.slice(0, -1) : state.items;
  return withItems({ ...state, items }, { after: [offer] });
}
