import { CurrentRole, PriceReductionStatus as Status } from '#/core/api/order/codes';
import type { PriceReductionRequest } from '#/core/api/order/priceReductions';

export const LABELS = {
  reject: '拒绝降价',
  agree: '同意降价',
  revoke: '我要撤销',
  cancel: '取消交易',
  pay: '立即支付',
  viewOrder: '查看订单',
  viewRefund: '查看退款',
};

export type RequestAction = keyof typeof LABELS;

/** From left to right. */
type Buttons = Partial<Record<Status, readonly RequestAction[]>>;

const ONCE_ACCEPTED: Buttons = {
  [Status.Accepted]: ['viewOrder'],
  [Status.AcceptedSecond]: ['viewOrder'],
  [Status.AcceptedThird]: ['viewOrder'],
};

const SELLER_BUTTONS: Buttons = { ...ONCE_ACCEPTED, [Status.AwaitingSeller]: ['reject', 'agree'] };

const BUYER_BUTTONS: Buttons = {
  ...ONCE_ACCEPTED,
  [Status.AwaitingSeller]: ['revoke'],
  [Status.Unpaid]: ['cancel', 'pay'],
  [Status.Withdrawn]: ['viewRefund'],
};

/** What a party can do about a request. */
export function buttonsOf({ Status: status, IsShowRefund }: PriceReductionRequest, role: CurrentRole) {
  if (role === CurrentRole.Seller) return SELLER_BUTTONS[status] ?? [];
  if (status === Status.Failed && IsShowRefund) return ['viewRefund'] as const;
  return BUYER_BUTTONS[status] ?? [];
}
