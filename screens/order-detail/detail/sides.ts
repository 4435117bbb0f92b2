import { CurrentRole, OrderDealType, OrderStatus } from '#/core/api/order/codes';
import type { CompletedOrder } from '#/core/orders/completeOrder';

/** The fields that most rules of the detail depend on. */
export type OrderBasics = Pick<CompletedOrder, 'DealType' | 'Status' | 'CurrentRole'>;

/** In a receiving trade the buyer is the merchant, and the seller is the shipper. */
export const isBuyer = (order: Pick<OrderBasics, 'CurrentRole'>) => order.CurrentRole === CurrentRole.Buyer;

export const isReceivingTrade = (order: OrderBasics) => order.DealType === OrderDealType.Receiving;

export const isAccountBuyer = (order: OrderBasics) =>
  isBuyer(order) && order.DealType === OrderDealType.Account;

/** The account has been checked, and its buyer must now confirm or cancel the purchase. */
export const isDecidingOnAccount = (order: OrderBasics) =>
  isAccountBuyer(order) && order.Status === OrderStatus.Verified;

/** In a paid receiving trade, whether the merchant has already said where to deliver. `undefined` for other orders. */
export function receiptStageOf(order: CompletedOrder) {
  if (!isReceivingTrade(order) || order.Status !== OrderStatus.Paid) return undefined;
  return order.BuyerCompletedForm ? 'sent' : 'awaited';
}

export const awaitsReceiptForm = (order: CompletedOrder) =>
  isBuyer(order) && receiptStageOf(order) === 'awaited';
