import type { ServiceAgentInfo } from '#/core/api/consult/serviceChat';
import type { ChatItem, LocalItem, MessageItem } from './items';

/** The parts of a chat that messages change. Each change creates a new state; unchanged rows keep their identity. */
export interface ChatState {
  /** Oldest first. */
  items: readonly ChatItem[];
  nextKey: number;
  /** The agent or robot that answers, or answered last. Empty until the hub has named one. */
  agent: ServiceAgentInfo;
  /** Whether a human agent answers, not the robot. */
  isWithAgent: boolean;
  /** HTML snippets, offered while the user types. */
  smartTips: readonly string[];
  /** How many users wait before this one. The queue shows if this is above 0. */
  queueNumber: number;
  /** The connection was lost after the hub had told the user's place in the queue. */
  isPlaceInDoubt: boolean;
  isEnded: boolean;
  /** Whether older messages can be loaded. False once a dialog has ended. */
  canPull: boolean;
  /** All older messages have been loaded. */
  isComplete: boolean;
  /** Set while the dialog that asks for a rating shows. */
  evaluation?: { CloseDialog: boolean };
  /** Set while the latest history (not an older page) is loading: the key of the first row added since. */
  awaitedSince?: number;
}

/** What else to do after a message, besides showing the new state. */
export type Effect =
  | { kind: 'scrollToEnd' }
  /** Lets the user choose a problem type, so that a human agent can take over. */
  | { kind: 'chooseProblemType' }
  | { kind: 'markRead'; serialNumber: string; agentId: string }
  /** Stores the agent's details, as JSON text, for the next visit. */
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

/** Adds new rows before and after the existing ones. */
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

/** Call when requesting the latest history. */
export const reloading = (state: ChatState): ChatState => ({ ...state, awaitedSince: state.nextKey });

/**
 * Call when the connection is lost or replaced. The user's place in the queue is lost, unless the hub reports it again.
 */
export const withPlaceInDoubt = (state: ChatState): ChatState => ({ ...state, isPlaceInDoubt: true });

/** Hides the queue, which covers the chat, if the hub has reported no place since the connection was lost. */
export const withoutLostPlace = (state: ChatState): ChatState =>
  state.isPlaceInDoubt ? { ...state, isPlaceInDoubt: false, queueNumber: 0 } : state;

/** Call when the user starts a new dialog. The old one stays above it. */
export const startingAnew = (state: ChatState): ChatState => ({ ...reloading(state), isEnded: false });

/** Adds a row that offers the problem types. Replaces an earlier offer if that is still the last row. */
export function offering(state: ChatState, offer: LocalItem): ChatState {
  const isRepeated = state.items.at(-1)?.type === offer.type;
  const items = isRepeated ? state.items.slice(0, -1) : state.items;
  return withItems({ ...state, items }, { after: [offer] });
}
