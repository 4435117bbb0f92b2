import type { ChatContentType, ChatMessage } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice } from '#/core/api/imservice/hub';
import type { CallOptions } from '#/core/request/FetchManager';
import type { ChatRow } from './transcript';

/** Where the viewer stands in a group. A field that is left out stays as it was. */
export interface GroupReading {
  ownMark?: string;
  partnerMark?: string;
  closed?: boolean;
  /** Of the buyers and sellers, the viewer among them. */
  userMarks: readonly string[];
  /** The group is joined when this holds and the chat is not closed. */
  mayJoin: boolean;
}

/** All that differs between the chats. It is read at its newest whenever something happens. */
export interface ChatSetup {
  businessId: string;
  groupId: string;
  /** Each new value replaces the hub client, and with null there is none. Left out, one lives with the screen. */
  session?: number | null;
  /** Nothing after a failure, which stops the chat from opening. */
  loadGroup(options?: CallOptions): Promise<GroupReading | undefined>;

  /** Defaults to "receiveMessage". */
  slot?: 'message' | 'receiveMessage';
  /** Defaults to "joinDialogGroupByBusinessId". */
  joinMethod?: 'joinDialogGroup' | 'joinDialogGroupByBusinessId';
  /** Outgoing messages carry no business id. */
  omitsBusinessId?: boolean;
  isPreSale?: boolean;

  /** The kinds that are drawn beside text, pictures and videos. */
  cardKinds?: readonly ChatContentType[];
  keepsInHistory?(row: ChatRow, ownMark: string): boolean;
  /** An event of the group has it read again, and is not drawn like any other message. */
  heedsGroupEvents?: boolean;
  /** Where these hold, only the messages addressed to the reader turn read; otherwise all do. */
  readByReceiver?: { onReceipt: boolean; onEmptyMessage: boolean };
  /** To whom the receipt for a live message goes; nobody for none. Defaults to the partner. */
  receiptAddressee?(message: ChatMessage, partnerMark: string): string | undefined;

  /** The second group of an order or a case, whose unread count is then kept in `otherUnread`. */
  otherGroup?: { id: string | undefined; businessId?: string };
  /** A "closeChatBusiness" that names this group closes the chat. */
  closesWithBusiness?: boolean;
  onBusinessNotice?(notice: BusinessNotice): void;
  /** The service has announced something, in this group or the other, or in this one while the chat was away. */
  onAnnouncement?(): void;
  /** The hub has ended the chat, which is closed already. */
  onStopped?(): void;
}
