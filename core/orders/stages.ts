import { OrderStatus } from '#/core/api/order/codes';
import type { OrderRecord } from '#/core/api/order/orders';
import { isFilled } from '#/core/validation/emptiness';

/** Paid for, and still in the seller's hands. */
export const SHIPPABLE = [OrderStatus.Paid, OrderStatus.Shipping, OrderStatus.PreparingShipment];

export const FINISHED = [OrderStatus.Completed, OrderStatus.PartlyCompleted];

export const ENDED = [...FINISHED, OrderStatus.Cancelled];

/** The seller of an account can add no more screenshots. */
export const PAST_UPLOADING = [...ENDED, OrderStatus.AwaitingReview, OrderStatus.Verified];

/** Money has changed hands for good, so there can be an after-sale case. */
export const allowsAfterSale = ({ Status, IsShowRefund }: Pick<OrderRecord, 'Status' | 'IsShowRefund'>) =>
  FINISHED.includes(Status) || (Status === OrderStatus.Cancelled && Boolean(IsShowRefund));

export const hasAfterSaleCase = ({
  ServiceInfoId,
  ServiceState,
}: Pick<OrderRecord, 'ServiceInfoId' | 'ServiceState'>) => isFilled(ServiceInfoId) || isFilled(ServiceState);
