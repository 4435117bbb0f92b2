import { useEffect, useState } from 'react';
import { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { OrderPaySuccess } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { OrderChatParams } from '#/core/navigation/params/message';
import { call } from '#/core/request/call';

interface ChatOrderState {
  order?: OrderRecord;
  hasScreenshots?: boolean;
  isLoading: boolean;
  /** Counts the restarts of the chat. */
  restarts: number;
  /** The chat waits for the order before it connects. */
  isAwaited: boolean;
}

/** The order of an order chat. When it changes elsewhere it is loaded again, and the chat starts anew. */
export function useChatOrder({ orderId, roleType, dealType }: OrderChatParams) {
  const [state, setState] = useState<ChatOrderState>({ isLoading: true, restarts: 0, isAwaited: true });
  const change = (next: Partial<ChatOrderState>) => setState((now) => ({ ...now, ...next }));
  const latest = useLatest();

  const getOrderDetail = useStableCallback(async () => {
    const isCurrent = latest.begin();
    change({ isLoading: true, hasScreenshots: undefined });
    const answer = await call(ordersApi.detail, { orderId });
    if (!isCurrent()) return;
    if (!answer.ok || !answer.data) return change({ isLoading: false, order: undefined });
    change({ order: answer.data, isLoading: false, isAwaited: false });

    const isAccountBuyer = roleType === CurrentRole.Buyer && dealType === OrderDealType.Account;
    if (!isAccountBuyer || !answer.data.IsAllowScreenShot) return;
    const screenshots = await call(orderActionsApi.screenshots, { OrderId: orderId });
    if (isCurrent() && screenshots.ok) change({ hasScreenshots: Boolean(screenshots.data?.length) });
  });

  const restart = useStableCallback(() => {
    setState((now) => ({ ...now, restarts: now.restarts + 1, isAwaited: true }));
    void getOrderDetail();
  });

  useEffect(() => void getOrderDetail(), [getOrderDetail]);
  useAppEvent(OrderPaySuccess, restart);
  useAppEvent('refreshChat', restart);

  const { order, hasScreenshots, isLoading, restarts, isAwaited } = state;
  return {
    order,
    hasScreenshots,
    isLoading,
    hasFailed: isAwaited && !isLoading,
    session: isAwaited ? null : restarts,
    getOrderDetail,
    restart,
  };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
