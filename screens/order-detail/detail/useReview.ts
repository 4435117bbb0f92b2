import { useEffect } from 'react';
import { OrderStatus } from '#/core/api/order/codes';
import { ordersApi } from '#/core/api/order/orders';
import { hasPassed } from '#/core/dates/spans';
import { startPoll } from '#/core/hooks/startPoll';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { ENDED } from '#/core/orders/stages';
import { appState } from '#/core/platform/appState';
import { call } from '#/core/request/call';
import { isInChat } from './destinations';
import { isBuyer } from './sides';
import type { DetailHost } from './useDetailHost';

const PAUSE_MS = 20_000;

function watchReview(OrderId: string, lastAskedAt: number, onEnded: () => void) {
  // `undefined` while a check waits for its answer.
  let askedAt: number | undefined = lastAskedAt;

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
    if (status !== undefined) onEnded();
  }

  const poll = startPoll({ intervalMs: 1000, onTick: checkWhenDue });
  const stopListening = appState.onChange(checkWhenDue);
  checkWhenDue();
  return () => {
    poll.stop();
    stopListening();
  };
}

/**
 * Checks an order that waits for review, except while the app is in the background. After the review, the order's chat
 * opens once the detail is in front. It does not open if the user was in that chat when the review ended.
 */
export function useReview(host: DetailHost, order: CompletedOrder | undefined, openChat: () => unknown) {
  const { orderId, wasUnderReview, setWasUnderReview } = host;
  const isFocused = useScreenFocused();
  const isUnderReview = order?.Status === OrderStatus.AwaitingReview && isBuyer(order);

  const onEnded = useStableCallback(() => {
    host.recordReviewEnd();
    host.changed();
  });
  const watch = useStableCallback(() => watchReview(orderId, host.reviewEndedAt, onEnded));
  useEffect(() => (isUnderReview ? watch() : undefined), [isUnderReview, watch]);

  const confirmUnderReview = useStableCallback(() => {
    if (isFocused && isUnderReview) setWasUnderReview(true);
  });
  useEffect(() => {
    if (isUnderReview) confirmUnderReview();
  }, [isUnderReview, confirmUnderReview]);

  const follow = useStableCallback((isSeen: boolean, now: OrderStatus | undefined) => {
    if (!isSeen && isInChat(orderId)) setWasUnderReview(false);
    if (!isSeen || now === undefined || isUnderReview || !wasUnderReview) return;
    setWasUnderReview(false);
    if (!ENDED.includes(now)) openChat();
  });
  const status = order?.Status;
  useEffect(() => follow(isFocused, status), [isFocused, status, follow]);

  return {
    isUnderReview,
    /**
     * Call when a check has found the order unchanged. If it is under review, its chat can then open after the review.
     */
    confirmUnderReview,
  };
}
