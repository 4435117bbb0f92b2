import type { LoadStatus } from '#/core/hooks/useLoad';
import type { GroupReading } from './setup';
import type { ChatRow } from './transcript';

/** All of a chat that its hub and its services change. */
export interface ChatState {
  /** The viewer's and the other side's. Empty until the group has been read. */
  ownMark: string;
  partnerMark: string;
  /** Of the buyers and sellers, the viewer among them. */
  userMarks: readonly string[];
  closed: boolean;
  /** Oldest first. */
  rows: readonly ChatRow[];
  /**
   * The last message before a time without a line, until the newest page has come: what was said since may be missing. 0 for
   * a chat that has not been opened yet.
   */
  missingAfter: number | undefined;
  /** Where the next older page ends; nothing once the history has been read to its start. */
  cursor: number | undefined;
  /** Counts the occasions on which the list should scroll to its end. */
  endRequests: number;
  /** How many messages of the second group the viewer has not read. */
  otherUnread: number;
  status: LoadStatus;
}

/** What an event asks for beside the new state. */
export type Effect =
  /** The viewer has seen a message: its sender is told. */
  | { kind: 'acknowledge'; addressee: string }
  /** The same of all that they had not read. */
  | { kind: 'acknowledgeAll' }
  | { kind: 'announce' }
  | { kind: 'countOtherUnread' }
  | { kind: 'readGroup' }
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

/** The chat with other rows, whose end should be in sight. */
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

/** The chat as its line goes. */
export const withGap = (state: ChatState): ChatState => ({
  ...state,
  missingAfter: state.missingAfter ?? state.rows.at(-1)?.message.MsgNum ?? 0,
});

/** A chat that has been opened once goes on with what it shows. */
export const withFailure = (state: ChatState): ChatState =>
  state.status === 'ready' ? state : { ...state, status: 'failed' };
