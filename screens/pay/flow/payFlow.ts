import { replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import { carriedParams } from '#/core/pay/carriedParams';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { recordPayment } from '#/core/pay/paymentRecords';

/** The route of a page in the payment flow. */
export interface PayRoute {
  key: string;
  params: CashDeskParams;
}

/** How long a page that is about to take money waits for each provider. */
export const LONG_TIMEOUT_MS = 30_000;

/**
 * Replaces all pages of the payment with the result page, so that going back can't offer the payment again. Pass
 * `paidBy` if another pay order for the same thing has the money.
 */
export function replaceWithPayResult({ key, params }: PayRoute, paidBy = params.orderId) {
  const payOrders = [...new Set([params.orderId, paidBy])];
  for (const payOrderId of payOrders) recordPayment(payOrderId, { isShown: true });
  closeChargingPages(payOrders, key);
  replaceScreen(key, 'PayResult', { ...carriedParams(params), orderId: paidBy });
}
