import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { closeScreen } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * For a filled form whose every submission orders something. It stays below the cashier, for a buyer who changes
 * their mind, and leaves the stack once one of its orders is paid: going back must not lead to a second one.
 */
export function useLeaveOncePaid(notice = '支付已提交，请在订单中查看结果') {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const payOrders = useRef(new Set<string>());

  useAppEvent('PayOrderCharged', (payOrderId) => {
    if (!payOrders.current.delete(payOrderId) || !route) return;
    // The buyer has left the cashier while it was paying, and sees the form go.
    if (navigation?.isFocused()) ToastUtil.showText(notice);
    closeScreen(route.key);
  });

  return {
    /** Suits `beforeOpen` of `createPayOrder`. */
    notePayOrder: (payOrderId: string) => void payOrders.current.add(payOrderId),

    /** Ask before ordering again: an outside payer can have paid after the buyer left the cashier. */
    async isKnownUnpaid() {
      for (const OrderId of payOrders.current) {
        const result = await call(payResultApi.state, { OrderId }, { quiet: true });
        if (isUnheard(result)) return false;
        if (!result.ok || result.data?.State !== PAID) continue;
        appEvents.emit('PayOrderCharged', OrderId);
        return false;
      }
      return true;
    },
  };
}
