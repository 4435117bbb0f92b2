import type { CashDeskParams } from '#/core/navigation/params/pay';

/** Picks the parameters that each page of the payment flow passes to the next. */
export const carriedParams = ({ orderId, title, isFinish, isDismiss }: CashDeskParams): CashDeskParams => ({
  orderId,
  title,
  isFinish,
  isDismiss,
});
