import { useRef } from 'react';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

export type Fate = 'unpaid' | 'paid' | 'cancelled';

/** Tells what has become of the business behind a pay order, if that can be paid or cancelled from elsewhere. */
export type FateLookup = (businessId: string) => Promise<Fate | undefined>;

const QUIET = { quiet: true };

/** An outside payer can have the money while its notice to the platform is late, or lost. */
async function stateOf(OrderId: string, velThirdOrderId: string | undefined) {
  const known = await call(payResultApi.state, { OrderId }, QUIET);
  if (!velThirdOrderId || !known.ok || known.data?.State === PAID) return known;
  const asked = await call(payResultApi.askPayer, { velThirdOrderId }, QUIET);
  return asked.ok || isUnheard(asked) ? asked : known;
}

/** The pay orders that a screen has made. `onCharged` follows when one of them turns out to be paid. */
export function useOwnPayOrders(onCharged: () => void, lookUpFate?: FateLookup) {
  /** Each with the id by which its latest outside payer knows it. */
  const payOrders = useRef(new Map<string, string | undefined>());

  useAppEvent('PayOrderCharged', (payOrderId) => {
    if (payOrders.current.delete(payOrderId)) onCharged();
  });
  useAppEvent('PayerOpened', ({ payOrderId, velThirdOrderId }) => {
    if (payOrders.current.has(payOrderId)) payOrders.current.set(payOrderId, velThirdOrderId);
  });

  return {
    /** Suits `beforeOpen` of `createPayOrder`. */
    notePayOrder: (payOrderId: string) =>
      void payOrders.current.set(payOrderId, payOrders.current.get(payOrderId)),

    /** Ask before ordering again: an outside payer can have paid after the user left the cashier. */
    async isKnownUnpaid() {
      for (const [OrderId, velThirdOrderId] of payOrders.current) {
        const result = await stateOf(OrderId, velThirdOrderId);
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
    lastUnpaid: () => [...payOrders.current.keys()].at(-1),
  };
}

export type OwnPayOrders = ReturnType<typeof useOwnPayOrders>;
