import type { OrderOrigin } from '#/core/api/order/createOrder';
import { orderClientType } from '#/core/orders/orderClientType';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';

/** The fields that every request for a new order contains. */
export const orderOrigin = (ReturnUrl = ORDER_RETURN_URL): OrderOrigin => ({
  IsPC: false,
  ServiceQQId: '',
  ClientType: orderClientType(),
  ReturnUrl,
});
