import { OrderStatus } from '#/core/api/order/codes';
import type { OrderRecord } from '#/core/api/order/orders';

/** Paid for, and still in the seller's hands. */
export const SHIPPABLE = [OrderStatus.Paid, OrderStatus.Shipping, OrderStatus.PreparingShipment];

export const FINISHED = [OrderStatus.Completed, OrderStatus.PartlyCompleted];

/** Money has changed hands for good, so there can be an after-sale case. */
export const allowsAfterSale = ({ Status, IsShowRefund }: Pick<OrderRecord, 'Status' | 'IsShowRefund'>) =>
  FINISHED.includes(Status) || (Status === OrderStatus.Cancelled && Boolean(IsShowRefund));
