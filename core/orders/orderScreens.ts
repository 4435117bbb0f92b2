/** The ways into an order's screens. One that is already open is returned to only when it shows that order. */
import type { OrderRecord } from '#/core/api/order/orders';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { returnTo } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';

export function openOrderDetail(orderId: string) {
  if (returnTo('BuyerOrderDetial', (open) => open.orderId === orderId)) return;
  NavigationHelper.pushNextComponent('BuyerOrderDetial', '', { orderId });
}

export function openServiceApply(orderInfo: OrderRecord) {
  if (returnTo('ServiceApply', (open) => open.orderInfo.Id === orderInfo.Id)) return;
  NavigationHelper.pushNextComponent('ServiceApply', '申请售后', { orderInfo });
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
  if (returnTo('OrderComment', (open) => open.orderId === orderId)) return;
  NavigationHelper.pushNextComponent('OrderComment', IsComment ? '评价详情' : '评价订单', { orderId, role });
}

export function openReward(orderId: string) {
  if (returnTo('RewardCustomer', (open) => open.orderId === orderId)) return;
  NavigationHelper.pushNextComponent('RewardCustomer', '打赏客服', { orderId });
}

export function openEditForm({ Id: orderId, Status: status }: OrderRecord) {
  if (returnTo('EditForm', (open) => open.orderId === orderId)) return;
  NavigationHelper.pushNextComponent('EditForm', '修改表单', { orderId, status });
}

export function openAdditionalInsurance(params: RootStackParams['AdditionalInsurance']) {
  if (returnTo('AdditionalInsurance', (open) => open.OrderId === params.OrderId)) return;
  NavigationHelper.pushNextComponent('AdditionalInsurance', '追加投保', params);
}
