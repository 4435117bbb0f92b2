import { closeScreen, openRoutes } from '#/core/navigation/navigate';
import type { CashDeskParams } from '#/core/navigation/params/pay';
import type { ScreenName } from '#/core/navigation/routes';

/** The pages from which a pay order can be charged. */
const CHARGING_PAGES: readonly string[] = [
  'CashDesk',
  'SpeedBindCard',
  'bankBindWebView',
  'QueryBindBanKResult',
] satisfies ScreenName[];

/**
 * Call once pay orders are paid or cancelled. Closes every page that still offers to pay them, even a cashier below the
 * current screen.
 */
export function closeChargingPages(payOrderIds: string[], exceptKey?: string) {
  for (const { key, name, params } of openRoutes()) {
    const isSpent = CHARGING_PAGES.includes(name) && payOrderIds.includes((params as CashDeskParams).orderId);
    if (isSpent && key !== exceptKey) closeScreen(key);
  }
}
