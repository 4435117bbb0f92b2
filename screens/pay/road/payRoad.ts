import { replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';

/** The route of a page on the payment road. */
export interface PayRoute {
  key: string;
  params: CashDeskParams;
}

/** What each page hands to the next, without whatever else it was given. */
export const carriedParams = ({ orderId, title, isFinish, isDismiss }: CashDeskParams): CashDeskParams => ({
  orderId,
  title,
  isFinish,
  isDismiss,
});

export const replaceWithPayResult = ({ key, params }: PayRoute) =>
  replaceScreen(key, 'PayResult', carriedParams(params));
