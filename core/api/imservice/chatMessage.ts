export enum ChatMessageType {
  User = 1,
  Notice = 2,
  GroupEvent = 3,
}

export enum ChatContentType {
  Text = 1,
  Image = 2,
  /** Shown like `Text`, but never previewed. */
  OtherText = 3,
  Video = 4,
  GoodsCard = 5,
  OrderCard = 6,
}

export enum ChatGroupType {
  BuyerSeller = 1,
  BuyerService = 2,
  SellerService = 3,
}

export enum ChatUserType {
  Buyer = 1,
  Seller = 2,
  Service = 3,
}

/** What the JSON text in a message's `Content` holds. */
export interface ChatMessageContent {
  Type: ChatMessageType;
  /** Text, an address or the JSON text of a card, by `ContentType`. */
  MsgContent: string;
  ContentType: ChatContentType;
  /** 1 when the message is deleted. */
  IsDelete?: number;
}

/** A message as it is sent. */
export interface OutgoingChatMessage {
  Content: string;
  GroupId: string;
  SenderMark: string;
  SenderCheckSign?: string;
  ReceiveMark: string;
  needSave: 'false';
  /** The order chat sends none. */
  BusinessId?: string;
}

/** A message as it is received. One without `Content` or `CreateDate` only tells of a change of read state. */
export interface ChatMessage extends Partial<OutgoingChatMessage> {
  GroupId: string;
  GroupType?: ChatGroupType;
  /** What the chat is about: an order, an after-sale case or a goods item. */
  BusinessCode?: string;
  SenderNickname?: string;
  SendNickname?: string;
  CreateDate?: string;
  /** 1 once the receiver has read it. */
  State?: number;
  /** The message's number within the group. */
  MsgNum?: number;
  IsRepetitionSend?: boolean;
  UserToken?: string;
}

export interface ChatGroupMember {
  UserType: ChatUserType;
  UserMark: string;
  /** 1 while active in the group. */
  State: number;
  /** This member is the viewer. */
  IsUser?: boolean;
}

export interface ChatGroupInfo {
  GroupId: string;
  GroupType: ChatGroupType;
  /** 1 while open. */
  State: number;
  Members: ChatGroupMember[];
}

/** The `State` of an open group and of an active member. */
export const ACTIVE = 1;

/** The `State` of a message that its receiver has read. */
export const READ = 1;

/** An entry of an order's or a case's `groupIdModels`. */
export interface GroupIdModel {
  GroupId: string;
  GroupType: ChatGroupType;
}

/** The `MsgContent` of a goods card. */
export interface ChatGoodsCard {
  /** The goods number. */
  ShopID?: string;
  GameIcon?: string;
  Title?: string;
  Price?: number | string;
}

export enum OrderCardKind {
  CancelRequest = 1,
  Notice = 2,
}

/** The `MsgContent` of an order card. */
export interface OrderChatCardContent {
  SubType?: OrderCardKind;
  Id?: string;
  /** Only set on a notice. */
  Text?: string;
}
