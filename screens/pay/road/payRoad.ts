import { replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import { carriedParams } from '#/core/pay/carriedParams';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { note } from '#/core/pay/ledger';

/** The route of a page on the payment road. */
export interface PayRoute {
  key: string;
  params: CashDeskParams;
}

/** At a page that is about to take money, even the slowest payer is waited for. */
export const LONG_PATIENCE_MS = 30_000;

/**
 * The result page is all that stays of the road: going back from it must not offer the payment again. `paidBy` when another
 * pay order for the same thing has the money.
 */
export function replaceWithPayResult({ key, params }: PayRoute, paidBy = params.orderId) {
  const payOrders = [...new Set([params.orderId, paidBy])];
  for (const payOrderId of payOrders) note(payOrderId, { isShown: true });
  closeChargingPages(payOrders, key);
  replaceScreen(key, 'PayResult', { ...carriedParams(params), orderId: paidBy });
}
