import { useRef } from 'react';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

/** The pay orders that a screen has made. `onCharged` follows when one of them turns out to be paid. */
export function useOwnPayOrders(onCharged: () => void) {
  const payOrders = useRef(new Set<string>());

  useAppEvent('PayOrderCharged', (payOrderId) => {
    if (payOrders.current.delete(payOrderId)) onCharged();
  });

  return {
    /** Suits `beforeOpen` of `createPayOrder`. */
    notePayOrder: (payOrderId: string) => void payOrders.current.add(payOrderId),

    /** Ask before ordering again: an outside payer can have paid after the user left the cashier. */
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
