import { appEvents } from '#/core/events/appEvents';
import { replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import { carriedParams } from '#/core/pay/carriedParams';
import { closeChargingPages } from '#/core/pay/chargingPages';
import { noteSent } from '#/core/pay/sentPayments';

/** The route of a page on the payment road. */
export interface PayRoute {
  key: string;
  params: CashDeskParams;
}

/**
 * The result page is all that stays of the road: going back from it must not offer the payment again. `paidBy` when another
 * pay order for the same thing has the money.
 */
export function replaceWithPayResult({ key, params }: PayRoute, paidBy = params.orderId) {
  const payOrders = [...new Set([params.orderId, paidBy])];
  for (const payOrderId of payOrders) {
    appEvents.emit('PayOrderCharged', payOrderId);
    noteSent(payOrderId, { isCharged: false });
  }
  closeChargingPages(payOrders, key);
  replaceScreen(key, 'PayResult', { ...carriedParams(params), orderId: paidBy });
}
