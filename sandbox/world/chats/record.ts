import type { ChatGroupType, ChatUserType } from '#/core/api/imservice/chatMessage';
import { sandboxSettings } from '#/sandbox/settings';

/** The ids of the chat businesses, from the settings of a sandbox build. */
export const ChatBusiness = {
  PreSale: sandboxSettings.EXPO_PUBLIC_BEFORE_SALE_BUSINESS_ID,
  Order: sandboxSettings.EXPO_PUBLIC_ORDER_BUSINESS_ID,
  AfterSale: sandboxSettings.EXPO_PUBLIC_AFTER_SALE_BUSINESS_ID,
  Direct: sandboxSettings.EXPO_PUBLIC_IM_BUSINESS_ID,
} as const;

export type ChatBusinessId = (typeof ChatBusiness)[keyof typeof ChatBusiness];

/** Used in place of a user's id for customer service, which has no account. */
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
  /** The number of its last message, counted over all groups. It orders groups whose last messages share a second. */
  lastPost: number;
}
