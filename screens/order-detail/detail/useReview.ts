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
  // Undefined while a check is on its way.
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
 * Follows an order that waits for review, but never from the background. The detail leads into the chat of one that has
 * passed, however it has heard of that, and only while it is in front; not back into a chat in which the user was then.
 */
export function useReview(host: DetailHost, order: CompletedOrder | undefined, openChat: () => unknown) {
  const { orderId, wasUnderReview, noteReview } = host;
  const isFocused = useScreenFocused();
  const isUnderReview = order?.Status === OrderStatus.AwaitingReview && isBuyer(order);

  const onEnded = useStableCallback(() => {
    host.noteReviewEnd();
    host.changed();
  });
  const watch = useStableCallback(() => watchReview(orderId, host.reviewEndedAt, onEnded));
  useEffect(() => (isUnderReview ? watch() : undefined), [isUnderReview, watch]);

  const confirmWait = useStableCallback(() => {
    if (isFocused && isUnderReview) noteReview(true);
  });
  useEffect(() => {
    if (isUnderReview) confirmWait();
  }, [isUnderReview, confirmWait]);

  const follow = useStableCallback((isSeen: boolean, now: OrderStatus | undefined) => {
    if (!isSeen && isInChat(orderId)) noteReview(false);
    if (!isSeen || now === undefined || isUnderReview || !wasUnderReview) return;
    noteReview(false);
    if (!ENDED.includes(now)) openChat();
  });
  const status = order?.Status;
  useEffect(() => follow(isFocused, status), [isFocused, status, follow]);

  return {
    isUnderReview,
    /** Call it when the order has just been found to be as it is shown: after a return it may have moved on. */
    confirmWait,
  };
}
