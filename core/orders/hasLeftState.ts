import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** An order as it was when the user was offered to end it. */
export type ShownOrder = Pick<OrderRecord, 'Id' | 'Status' | 'BuyerCompletedForm'>;

/**
 * Asked before an order is cancelled or handed to customer service. One request does so in several states, and under an
 * open dialog the order can leave the one that it was opened in: then the user is told. Undefined when nobody can say.
 */
export async function hasLeftState({ Id, Status, BuyerCompletedForm = false }: ShownOrder) {
  const now = await call(ordersApi.detail, { OrderId: Id });
  if (!now.ok || !now.data) return undefined;
  const hasLeft = now.data.Status !== Status || (now.data.BuyerCompletedForm ?? false) !== BuyerCompletedForm;
  if (hasLeft) ToastUtil.showText('订单状态已变更，请重新确认');
  return hasLeft;
}
