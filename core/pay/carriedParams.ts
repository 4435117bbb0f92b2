import type { CashDeskParams } from '#/core/navigation/params/pay';

/** What each page of a payment hands to the next, without whatever else it was given. */
export const carriedParams = ({ orderId, title, isFinish, isDismiss }: CashDeskParams): CashDeskParams => ({
  orderId,
  title,
  isFinish,
  isDismiss,
});
