import { useEffect } from 'react';
import { timRemain } from '#/core/dates/spans';
import { useCountdown } from '#/core/hooks/useCountdown';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { tableRowOf } from './bar/actionTable';

/** The time until the receipt is confirmed automatically, in words; empty when none runs. */
export function useAutoConfirmCountdown(order: CompletedOrder | undefined, onEnd: () => void) {
  const isCounted = order && tableRowOf(order).extras.includes('countdown');
  const total = isCounted ? Number(order.ReceivedGoodsRemainTime) || 0 : 0;
  const { seconds, start } = useCountdown(onEnd);

  useEffect(() => {
    // A second more than the service's own count, so that the reload finds the order completed.
    if (total > 0) start(total + 1);
  }, [total, start]);

  return seconds > 0 ? timRemain(Math.min(seconds, total) * 1000).dateString : '';
}
