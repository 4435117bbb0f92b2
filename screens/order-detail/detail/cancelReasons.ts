import dayjs from 'dayjs';
import { type CancelReasonGroup, ReasonKind } from '#/core/api/order/cancellation';
import { OrderDealType } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { isBuyer } from './sides';

function isWithinTenMinutes(time: string | undefined) {
  if (!time) return false;
  const minutes = dayjs().diff(time, 'minute');
  return minutes >= 0 && minutes <= 10;
}

/** The reasons that the user can choose. In the first ten minutes after paying, a buyer can't blame the seller. */
export function reasonsOffered(order: CompletedOrder, kind: ReasonKind, groups: CancelReasonGroup[]) {
  const isTooEarly =
    kind === ReasonKind.Cancellation &&
    order.DealType === OrderDealType.SellerDirectWithProof &&
    isBuyer(order) &&
    isWithinTenMinutes(order.PayTime);
  return isTooEarly ? groups.filter(({ GroupName }) => GroupName === '买家') : groups;
}

export function reasonSheetTitle(order: CompletedOrder, kind: ReasonKind | undefined) {
  if (kind === ReasonKind.Intervention) return '申请客服介入';
  return isBuyer(order) ? '申请取消订单' : '取消订单';
}
