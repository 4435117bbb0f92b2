import { useRef } from 'react';
import { PAID } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { stateOfPayOrder } from '#/core/pay/tracePayment';
import { isUnheard } from '#/core/request/outcome';

export type Fate = 'unpaid' | 'paid' | 'cancelled';

/** Tells what has become of the business behind a pay order, if that can be paid or cancelled from elsewhere. */
export type FateLookup = (businessId: string) => Promise<Fate | undefined>;

/** The pay orders that a screen has made. `onCharged` follows when one of them turns out to be paid. */
export function useOwnPayOrders(onCharged: () => void, lookUpFate?: FateLookup) {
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
        const result = await stateOfPayOrder(OrderId);
        if (isUnheard(result)) return false;
        if (!result.ok) continue;
        const isPaid = result.data?.State === PAID;
        const fate = isPaid ? 'paid' : await lookUpFate?.(businessOrderIdOf(result.data));
        if (fate === 'cancelled') payOrders.current.delete(OrderId);
        if (fate !== 'paid') continue;
        appEvents.emit('PayOrderCharged', OrderId);
        return false;
      }
      return true;
    },

    /** The last one that still waits for its money, as far as is known. */
    lastUnpaid: () => [...payOrders.current].at(-1),
  };
}

export type OwnPayOrders = ReturnType<typeof useOwnPayOrders>;
