export interface MessageParams {
  SystemMessage: undefined;
  ProductInquiryList: undefined;
  ProductInquiryChat: undefined;
  OrderChatListContainer: undefined;
  OrderServiceChatDetail: undefined;
  AfterOrderChatList: undefined;
  AfterOrderChatDetail: undefined;
  AfterOrderDetail: undefined;
  P2PChat: { groupId: string };
}
