import { appEvents } from '#/core/events/appEvents';
import { closeScreen, openRoutes, replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import type { ScreenName } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { noteSent } from '#/core/pay/sentPayments';

/** The route of a page on the payment road. */
export interface PayRoute {
  key: string;
  params: CashDeskParams;
}

/** The pages from which a pay order can be charged. */
const CHARGING_PAGES: readonly string[] = [
  'CashDesk',
  'SpeedBindCard',
  'bankBindWebView',
  'QueryBindBanKResult',
] satisfies ScreenName[];

/** What has been paid is not offered again, also not by a cashier that lies below. */
export function closeChargingPages(payOrderIds: string[], exceptKey?: string) {
  for (const { key, name, params } of openRoutes()) {
    const isSpent = CHARGING_PAGES.includes(name) && payOrderIds.includes((params as CashDeskParams).orderId);
    if (isSpent && key !== exceptKey) closeScreen(key);
  }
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
