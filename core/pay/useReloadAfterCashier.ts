import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { closeScreen, currentRouteName, openRoutes } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';

function cashierAbove(routeKey: string) {
  const routes = openRoutes();
  const above = routes.slice(routes.findIndex(({ key }) => key === routeKey) + 1);
  return above.findLast(({ name }) => name === 'CashDesk')?.key;
}

interface ReloadOptions {
  /** When the payment has put another such screen in the cashier's place, this one closes. */
  yields?: boolean;
}

/**
 * For a screen that shows what a payment changes. `OrderPaySuccess` leaves out a payment that ends in the order's chat, and
 * nothing tells of one that an outside payer completes after the user has left the cashier. So a screen that a cashier has
 * covered also reloads when it comes back, unless it has heard of the payment meanwhile. Screens that show orders have
 * `useOrderChanges`.
 */
export function useReloadAfterCashier(reload: () => unknown, { yields = false }: ReloadOptions = {}) {
  const { key, name } = useRoute();
  const isFocused = useScreenFocused();
  const cashier = useRef<{ key?: string; isSettled: boolean }>({ isSettled: true });

  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        const above = cashierAbove(key);
        if (above && above !== cashier.current.key) cashier.current = { key: above, isSettled: false };
      }),
    [key],
  );

  useAppEvent('OrderPaySuccess', () => {
    cashier.current.isSettled = true;
    if (yields && !isFocused && currentRouteName() === name) closeScreen(key);
    else reload();
  });
  // Below the cashier, what follows the payment reloads it.
  useAppEvent('PayOrderCharged', () => isFocused && reload());

  useFocusEffect(
    useStableCallback(() => {
      if (cashier.current.isSettled) return;
      cashier.current.isSettled = true;
      reload();
    }),
  );
}
