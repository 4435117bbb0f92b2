import type { LoadStatus } from '#/core/hooks/useLoad';
import type { GroupReading } from './setup';
import type { ChatRow } from './transcript';

/** What the hub and the services can change in a chat. */
export interface ChatState {
  /** The hub's ids ("marks") of the viewer and the partner. Empty until loaded. */
  ownMark: string;
  partnerMark: string;
  /** The hub's ids of the buyers and sellers, the viewer included. */
  userMarks: readonly string[];
  closed: boolean;
  /** Oldest first. */
  rows: readonly ChatRow[];
  /**
   * The number of the last message before the connection was lost. Later messages may be missing. 0 until the chat has
   * first opened; `undefined` once the newest page has loaded.
   */
  missingAfter: number | undefined;
  /** The message before which the next older page ends; `undefined` once the whole history is loaded. */
  cursor: number | undefined;
  /** Counts the occasions on which the list should scroll to its end. */
  endRequests: number;
  /** Unread messages in the order's or case's other chat. */
  otherUnread: number;
  status: LoadStatus;
}

/** What the chat must do besides taking over the new state. */
export type Effect =
  /** The viewer has seen a message: tell its sender. */
  | { kind: 'acknowledge'; addressee: string }
  /** The viewer has seen all messages: tell the partner if any was unread. */
  | { kind: 'acknowledgeAll' }
  /** The service has sent a notice: call `onAnnouncement`. */
  | { kind: 'announce' }
  /** Load the unread count of the other chat. */
  | { kind: 'countOtherUnread' }
  /** The group has changed: load it again. */
  | { kind: 'readGroup' }
  /** The chat had failed to open: connect and load again. */
  | { kind: 'openAgain' };

export interface Step {
  state: ChatState;
  effects: Effect[];
}

export const initialChat: ChatState = {
  ownMark: '',
  partnerMark: '',
  userMarks: [],
  closed: false,
  rows: [],
  missingAfter: 0,
  cursor: undefined,
  endRequests: 0,
  otherUnread: 0,
  status: 'loading',
};

/** The chat with these rows, scrolled to its end. */
export const withEnd = (state: ChatState, rows: readonly ChatRow[]): ChatState => ({
  ...state,
  rows,
  endRequests: state.endRequests + 1,
});

export const withReading = (state: ChatState, reading: GroupReading): ChatState => ({
  ...state,
  ownMark: reading.ownMark ?? state.ownMark,
  partnerMark: reading.partnerMark ?? state.partnerMark,
  closed: reading.closed ?? state.closed,
  userMarks: reading.userMarks,
});

/** Call before a new connection: messages may be missing from here on. */
export const withGap = (state: ChatState): ChatState => ({
  ...state,
  missingAfter: state.missingAfter ?? state.rows.at(-1)?.message.MsgNum ?? 0,
});

/** Shows the failure if the chat has never opened. An open chat keeps its messages. */
export const withFailure = (state: ChatState): ChatState =>
  state.status === 'ready' ? state : { ...state, status: 'failed' };
