import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { closeScreen } from '#/core/navigation/navigate';
import { type FateLookup, useOwnPayOrders } from '#/core/pay/useOwnPayOrders';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface LeavingOptions {
  notice?: string;
  /** For what has to go with the form. */
  onLeave?: () => void;
  lookUpFate?: FateLookup;
}

/**
 * For a filled form whose every submission orders something. It stays below the cashier, for a buyer who changes
 * their mind, and leaves the stack once one of its orders is paid: going back must not lead to a second one.
 */
export function useLeaveOncePaid({
  notice = '支付已提交，请在订单中查看结果',
  onLeave,
  lookUpFate,
}: LeavingOptions = {}) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);

  return useOwnPayOrders(() => {
    if (!route) return;
    // The buyer has left the cashier while it was paying, and sees the form go.
    if (navigation?.isFocused()) ToastUtil.showText(notice);
    closeScreen(route.key);
    onLeave?.();
  }, lookUpFate);
}
