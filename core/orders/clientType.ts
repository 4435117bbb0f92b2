import { OrderClientType } from '#/core/api/order/createOrder';
import { device } from '#/core/platform/device';

/** The `ClientType` of the calls about an existing order, which take it as a text. */
export const clientType = () => String(device.os === 'ios' ? OrderClientType.Ios : OrderClientType.Other);
