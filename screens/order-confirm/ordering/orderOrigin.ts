import { OrderClientType, type OrderOrigin } from '#/core/api/order/createOrder';
import { AppScheme } from '#/core/constants/build';
import { device } from '#/core/platform/device';

/** The fields that every create call carries. `returnTo` is the route that follows the payment. */
export const orderOrigin = (returnTo = 'BuyerOrderDetial?orderId={OrderId}'): OrderOrigin => ({
  IsPC: false,
  ServiceQQId: '',
  ClientType: device.os === 'ios' ? OrderClientType.Ios : OrderClientType.Other,
  ReturnUrl: `${AppScheme}://${returnTo}`,
});
