import { OrderClientType } from '#/core/api/order/createOrder';
import { device } from '#/core/platform/device';

/** What the order service calls this client. The calls about an existing order take it as a text. */
export const orderClientType = () => (device.os === 'ios' ? OrderClientType.Ios : OrderClientType.Other);
