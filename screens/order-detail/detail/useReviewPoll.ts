import { useEffect } from 'react';
import { OrderStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { hasPassed } from '#/core/dates/spans';
import { startPoll } from '#/core/hooks/startPoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { FINISHED } from '#/core/orders/stages';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';

const PAUSE_MS = 20_000;
const ENDED = [...FINISHED, OrderStatus.Cancelled];

function watchReview(OrderId: string, onPassed: () => void) {
  // Undefined while a check is on its way.
  let askedAt: number | undefined = 0;

  async function checkWhenDue() {
    if (!poll.isActive() || appState.current() !== 'active') return;
    if (askedAt === undefined || !hasPassed(PAUSE_MS, askedAt)) return;
    askedAt = undefined;
    const answer = await call(ordersApi.infoLite, { OrderId });
    if (!poll.isActive()) return;

    const status = answer.ok ? Number(answer.data?.OrderStatus) : undefined;
    if (status === OrderStatus.AwaitingReview) {
      askedAt = Date.now();
      return;
    }
    poll.stop();
    if (status !== undefined && !ENDED.includes(status)) onPassed();
  }

  const poll = startPoll({ intervalMs: 1000, onTick: checkWhenDue });
  const stopListening = appState.onChange(checkWhenDue);
  checkWhenDue();
  return () => {
    poll.stop();
    stopListening();
  };
}

/** Follows an order that waits for review, but never from the background. */
export function useReviewPoll(orderId: string, isWaiting: boolean, onPassed: () => void) {
  const passed = useStableCallback(onPassed);
  useEffect(() => (isWaiting ? watchReview(orderId, passed) : undefined), [orderId, isWaiting, passed]);
}
