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

/**
 * The result page is all that stays of the road: going back from it must not offer the payment again. `paidBy` when another
 * pay order for the same thing has the money.
 */
export function replaceWithPayResult({ key, params }: PayRoute, paidBy = params.orderId) {
  const payOrders = new Set([params.orderId, paidBy]);
  for (const payOrderId of payOrders) {
    appEvents.emit('PayOrderCharged', payOrderId);
    noteSent(payOrderId, { isCharged: false });
  }
  const road = openRoutes().filter(
    (page) => CHARGING_PAGES.includes(page.name) && payOrders.has((page.params as CashDeskParams).orderId),
  );
  for (const page of road) if (page.key !== key) closeScreen(page.key);
  replaceScreen(key, 'PayResult', { ...carriedParams(params), orderId: paidBy });
}
