import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { useAppEvent } from '#/core/events/useAppEvent';
import { closeScreen } from '#/core/navigation/navigate';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * For a filled form whose every submission orders something. It stays below the cashier, for a buyer who changes
 * their mind, and leaves the stack once the order is paid: going back must not lead to a second one. Gives the
 * function that is told of each pay order, which suits `beforeOpen` of `createPayOrder`.
 */
export function useLeaveOncePaid() {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const payOrders = useRef(new Set<string>());

  useAppEvent('PayOrderCharged', (payOrderId) => {
    if (!payOrders.current.delete(payOrderId) || !route) return;
    // The buyer has left the cashier while it was paying, and sees the form go.
    if (navigation?.isFocused()) ToastUtil.showText('支付已提交，请在订单中查看结果');
    closeScreen(route.key);
  });

  return (payOrderId: string) => void payOrders.current.add(payOrderId);
}
