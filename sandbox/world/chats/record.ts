import type { ChatGroupType, ChatUserType } from '#/core/api/imservice/chatMessage';

/** The chat businesses by their ids, which a sandbox build of the app has as settings. */
export const ChatBusiness = {
  PreSale: 'b0000000000000000000000000000001',
  Order: 'B0000000-0000-0000-0000-000000000002',
  AfterSale: 'b0000000000000000000000000000003',
  Direct: 'b0000000000000000000000000000004',
} as const;

export type ChatBusinessId = (typeof ChatBusiness)[keyof typeof ChatBusiness];

/** Stands where a user's id would for customer service, which has no account. */
export const AGENT = 'agent';

export interface Member {
  userId: string;
  type: ChatUserType;
  mark: string;
  /** The number of the last message read. */
  readUpTo: number;
  /** Swiped off the member's list, until the next message. */
  hidden: boolean;
}

export interface Message {
  /** From 1 within the group. */
  number: number;
  /** Absent on the system's own. */
  sender?: Member;
  receiverMark: string;
  /** The JSON text of a `ChatMessageContent`, kept as it was sent. */
  content: string;
  at: string;
}

export interface Group {
  id: string;
  business: ChatBusinessId;
  /** What it is about: an order id, a case id or a goods number. */
  code: string;
  type: ChatGroupType;
  open: boolean;
  members: Member[];
  messages: Message[];
}
