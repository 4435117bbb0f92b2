import { appEvents } from '#/core/events/appEvents';
import { closeScreen, openRoutes, replaceScreen } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import type { ScreenName } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { chargedOrders } from '#/screens/pay/road/chargedOrders';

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

/** The result page is all that stays of the road: going back from it must not offer the payment again. */
export function replaceWithPayResult({ key, params }: PayRoute) {
  appEvents.emit('PayOrderCharged', params.orderId);
  const road = openRoutes().filter(
    (page) =>
      CHARGING_PAGES.includes(page.name) && (page.params as CashDeskParams).orderId === params.orderId,
  );
  for (const page of road) if (page.key !== key) closeScreen(page.key);
  chargedOrders.delete(params.orderId);
  replaceScreen(key, 'PayResult', carriedParams(params));
}
