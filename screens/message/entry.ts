import type { AreaScreens } from '#/core/navigation/routes';
import { AfterOrderChatDetail } from './after-sale/AfterOrderChatDetail';
import { AfterOrderChatList } from './after-sale/AfterOrderChatList';
import { AfterOrderDetail } from './after-sale/AfterOrderDetail';
import { ProductInquiryChat } from './inquiry/ProductInquiryChat';
import { ProductInquiryList } from './inquiry/ProductInquiryList';
import { OrderServiceChatDetail } from './order-chat/OrderServiceChatDetail';
import { OrderChatListContainer } from './order-chat-list/OrderChatListContainer';
import { P2PChat } from './P2PChat';
import { SystemMessage } from './site-messages/SystemMessage';

export const screens: AreaScreens<'message'> = {
  AfterOrderChatDetail,
  AfterOrderChatList,
  AfterOrderDetail,
  OrderChatListContainer,
  OrderServiceChatDetail,
  P2PChat,
  ProductInquiryChat,
  ProductInquiryList,
  SystemMessage,
};
