import type { ChatContentType, ChatMessage } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice } from '#/core/api/imservice/hub';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import type { ChatRow } from './transcript';

/** What a chat reads from its group. A missing field leaves the chat's value as it was. */
export interface GroupReading {
  ownMark?: string;
  partnerMark?: string;
  closed?: boolean;
  /** The hub's ids of the buyers and sellers, the viewer included. */
  userMarks: readonly string[];
  /** If true, the group is joined, unless the chat is closed. */
  mayJoin: boolean;
}

/** Everything that differs between the chats. Each event uses the latest setup. */
export interface ChatSetup {
  businessId: string;
  groupId: string;
  /**
   * A new value replaces the hub client, and null closes it. Without a value, one client lasts as long as the screen.
   */
  session?: number | null;
  /** A failure stops the chat from opening. */
  loadGroup(options?: CallOptions): Promise<Outcome<GroupReading>>;

  /** The hub event that brings the messages. Defaults to "receiveMessage". */
  slot?: 'message' | 'receiveMessage';
  /** Defaults to "joinDialogGroupByBusinessId". */
  joinMethod?: 'joinDialogGroup' | 'joinDialogGroupByBusinessId';
  /** Outgoing messages carry no business id. */
  omitsBusinessId?: boolean;
  isPreSale?: boolean;

  /** The message kinds that are drawn besides text, pictures and videos. */
  cardKinds?: readonly ChatContentType[];
  keepsInHistory?(row: ChatRow, ownMark: string): boolean;
  /** A group event reloads the group, instead of being drawn like a message. */
  reloadsOnGroupEvents?: boolean;
  /** If true, only messages addressed to the reader are marked as read; otherwise all are. */
  readByReceiver?: { onReceipt: boolean; onEmptyMessage: boolean };
  /** Who gets the read receipt for a live message; `undefined` means nobody. Defaults to the partner. */
  receiptAddressee?(message: ChatMessage, partnerMark: string): string | undefined;

  /** The second group of an order or a case, whose unread count is then kept in `otherUnread`. */
  otherGroup?: { id: string | undefined; businessId?: string };
  /** A "closeChatBusiness" that names this group closes the chat. */
  closesWithBusiness?: boolean;
  onBusinessNotice?(notice: BusinessNotice): void;
  /**
   * Called when the service has sent a notice to either group. Also called later for notices that this group missed
   * while disconnected.
   */
  onAnnouncement?(): void;
  /** Called when the hub has ended the chat, which is closed already. */
  onStopped?(): void;
}
