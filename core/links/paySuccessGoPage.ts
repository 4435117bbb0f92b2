import { OrderPaySuccess } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { isAppLink, readAppLink } from '#/core/links/query';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import {
  closeScreen,
  isRouteOpen,
  isScreenInFront,
  navigateTo,
  returnBelow,
} from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';
import { isRecord } from '#/core/text/json';
import { isFilled } from '#/core/validation/emptiness';

function followReturnAddress(
  screen: string,
  url: string,
  title: string | undefined,
): Promise<void> | undefined {
  const { target, params } = readAppLink(url);
  // Diamonds can be bought on the way to another payment, whose cashier must stay.
  const isOpen = (route: ScreenName) => target !== 'MyWallet' && isRouteOpen(route);
  const isPublishing = isOpen('GoodsPublishListController');
  if (isPublishing) appEvents.emit('NeedRefreshPublishList');
  // What the user has opened above the payment stays as it is.
  if (!isScreenInFront(screen)) {
    closeScreen(screen);
  } else if (isPublishing) {
    closeScreen(screen);
    navigateTo('GoodsPublishListController', {});
  } else if (target === 'GoodsBuyListController' || isOpen('AdditionalInsurance')) {
    closeScreen(screen);
    navigateTo('GoodsBuyListController', { initialIndex: 0 });
  } else if (target === 'GoodsDetail') {
    return NavigationHelper.goReplceGoodsDetail(screen, params.ShopNumber ?? '');
  } else {
    // The app itself wrote the address when it started the payment. The stack ignores an unknown name.
    const name = target as ScreenName;
    const isWaiting = (open: unknown) =>
      Object.entries(params).every(([key, value]) => isRecord(open) && String(open[key]) === value);
    // Don't return to an open list: the paid request for a lower price has moved to a tab that the list may not show.
    const isStale = name === 'BuyerPriceReductionContainer';
    if (isStale || !returnBelow(name, isWaiting))
      NavigationHelper.replaceNextComponent(screen, name, title, params);
  }
}

/**
 * Leaves `screen`, the cashier or the result page, for the payment's return address. If that leads to goods, loads them
 * first. If loading fails, shows the failure, and the screen is still there when the promise settles.
 */
export function paySuccessGoPage(screen: string, url: string | null | undefined, title?: string) {
  if (!isFilled(url)) return;
  const lookup = isAppLink(url) ? followReturnAddress(screen, url, title) : undefined;
  appEvents.emit(OrderPaySuccess, '');
  return lookup;
}
