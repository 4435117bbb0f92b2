import type { CurrentRole, OrderDealType } from '#/core/api/order/codes';

/** The two groups of an order or a case. */
export interface ChatGroupIds {
  serviceGroupID?: string;
  buyerSellerGroupID?: string;
}

export interface OrderChatParams extends ChatGroupIds {
  orderId: string;
  /** Whether the viewer is the buyer or the seller. */
  roleType: CurrentRole;
  /** The same as `roleType`. A notification leaves it out. */
  currentRole?: CurrentRole;
  lastId: string;
  shopTypeId: string;
  dealType: OrderDealType;
  gameIcon?: string;
  /** Shows the buyer-seller group rather than the one with customer service. */
  isBuyerSeller?: boolean;
  isBuyerSellerCanChat?: boolean;
  /** The agent in the buyer-seller group, to whom mentions are addressed. */
  serviceMemberMark?: string;
}

export interface AfterSaleChatParams extends ChatGroupIds {
  orderId: string;
  afterID: string;
  roleType: CurrentRole;
  goodPrice?: number;
  goodTitle?: string;
  dealType?: OrderDealType;
  gameIcon?: string;
  lastId?: string;
  isChatBuyAndSell?: number;
  /** The state of the case. */
  orderState?: string;
  isBuyerSeller?: boolean;
}

export interface MessageParams {
  /** The tab to open, from 0. */
  SystemMessage: { selectIndex?: number };
  ProductInquiryList: undefined;
  ProductInquiryChat: {
    shopNo: string;
    groupId: string;
    groupType?: number;
    /** Whether the partner is the buyer or the seller. */
    userType?: number;
    shopPicture?: string;
  };
  OrderChatListContainer: undefined;
  OrderServiceChatDetail: OrderChatParams;
  AfterOrderChatList: undefined;
  AfterOrderChatDetail: AfterSaleChatParams;
  AfterOrderDetail: { orderID: string; afterID: string };
  P2PChat: { groupId: string };
}
