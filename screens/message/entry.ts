import type { AreaScreens } from '#/core/navigation/routes';
import { OrderServiceChatDetail } from './order-chat/OrderServiceChatDetail';

export const screens: AreaScreens<'message'> = {
  OrderServiceChatDetail,
};
