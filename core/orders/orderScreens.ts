/** Each opens a screen of an order, or returns to an open one if that shows the same order. */
import type { OrderRecord } from '#/core/api/order/orders';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { returnOrPush, returnTo } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';

export function openOrderDetail(orderId: string) {
  returnOrPush('BuyerOrderDetial', '', { orderId }, (open) => open.orderId === orderId);
}

export function openServiceApply(orderInfo: OrderRecord) {
  returnOrPush('ServiceApply', '申请售后', { orderInfo }, (open) => open.orderInfo.Id === orderInfo.Id);
}

export function openExtractAccount(orderId: string, isFirstCharge: boolean) {
  if (returnTo('ExtractAccount', (open) => open.orderID === orderId)) return;
  NavigationHelper.gotoExtractAccount(orderId, isFirstCharge);
}

export function openRefund(orderId: string) {
  if (returnTo('ReducePriceRefund', (open) => open.orderID === orderId && !open.isPriceReduction)) return;
  NavigationHelper.goViewRefund(orderId, false);
}

export function openComment({ Id: orderId, CurrentRole: role, IsComment }: OrderRecord) {
  const title = IsComment ? '评价详情' : '评价订单';
  returnOrPush('OrderComment', title, { orderId, role }, (open) => open.orderId === orderId);
}

export function openReward(orderId: string) {
  returnOrPush('RewardCustomer', '打赏客服', { orderId }, (open) => open.orderId === orderId);
}

export function openEditForm({ Id: orderId, Status: status }: OrderRecord) {
  returnOrPush('EditForm', '修改表单', { orderId, status }, (open) => open.orderId === orderId);
}

export function openAdditionalInsurance(params: RootStackParams['AdditionalInsurance']) {
  returnOrPush('AdditionalInsurance', '追加投保', params, (open) => open.OrderId === params.OrderId);
}
