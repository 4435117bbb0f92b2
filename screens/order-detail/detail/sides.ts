import { CurrentRole, OrderDealType, OrderStatus } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';

/** What most rules of the detail turn on. */
export type Standing = Pick<CompletedOrder, 'DealType' | 'Status' | 'CurrentRole'>;

/** In a receiving trade the buyer is the merchant, and the seller is the shipper. */
export const isBuyer = (order: Pick<Standing, 'CurrentRole'>) => order.CurrentRole === CurrentRole.Buyer;

export const isReceivingTrade = (order: Standing) => order.DealType === OrderDealType.Receiving;

export const isAccountBuyer = (order: Standing) => isBuyer(order) && order.DealType === OrderDealType.Account;

/** The buyer of an account has its check before them, and has yet to take it or leave it. */
export const isDecidingOnAccount = (order: Standing) =>
  isAccountBuyer(order) && order.Status === OrderStatus.Verified;

/** In a paid receiving trade the merchant says first where the goods are to go. The order itself tells whether they have. */
export function receiptStageOf(order: CompletedOrder) {
  if (!isReceivingTrade(order) || order.Status !== OrderStatus.Paid) return undefined;
  return order.BuyerCompletedForm ? 'sent' : 'awaited';
}

export const awaitsReceiptForm = (order: CompletedOrder) =>
  isBuyer(order) && receiptStageOf(order) === 'awaited';
