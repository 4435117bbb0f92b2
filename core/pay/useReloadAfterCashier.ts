import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { openRoutes } from '#/core/navigation/navigate';
import { navigationRef } from '#/core/navigation/navigationRef';

function cashierAbove(routeKey: string) {
  const routes = openRoutes();
  const above = routes.slice(routes.findIndex(({ key }) => key === routeKey) + 1);
  return above.findLast(({ name }) => name === 'CashDesk')?.key;
}

/**
 * `OrderPaySuccess` leaves out a payment that ends in the order's chat, and nothing tells of one that an outside
 * payer completes after the user has left the cashier. So a screen that a cashier has covered reloads when it
 * comes back, unless it has heard of the payment meanwhile. Screens that show orders have `useOrderChanges`.
 */
export function useReloadAfterCashier(routeKey: string, reload: () => void) {
  const cashier = useRef<{ key?: string; isSettled: boolean }>({ isSettled: true });

  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        const key = cashierAbove(routeKey);
        if (key && key !== cashier.current.key) cashier.current = { key, isSettled: false };
      }),
    [routeKey],
  );

  useAppEvent('OrderPaySuccess', () => {
    cashier.current.isSettled = true;
  });

  useFocusEffect(
    useStableCallback(() => {
      if (cashier.current.isSettled) return;
      cashier.current.isSettled = true;
      reload();
    }),
  );
}
