import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { appEvents } from '#/core/events/appEvents';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** An order as the user saw it before choosing to end it. */
export type ShownOrder = Pick<OrderRecord, 'Id' | 'Status' | 'BuyerCompletedForm'>;

/**
 * Call before you cancel an order or hand it to customer service. The same request works in several states, and the
 * order can change while the dialog is open. If the order has changed, tells the user and the screens, and returns
 * true. Returns `undefined` if it couldn't be loaded.
 */
export async function hasStateChanged({ Id, Status, BuyerCompletedForm = false }: ShownOrder) {
  const now = await call(ordersApi.detail, { OrderId: Id });
  if (!now.ok || !now.data) return undefined;
  const hasChanged =
    now.data.Status !== Status || (now.data.BuyerCompletedForm ?? false) !== BuyerCompletedForm;
  if (hasChanged) {
    ToastUtil.showText('订单状态已变更，请重新确认');
    appEvents.emit('orderChanged', { orderId: Id });
  }
  return hasChanged;
}
