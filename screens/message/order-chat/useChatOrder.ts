import { useEffect, useState } from 'react';
import { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLatest } from '#/core/hooks/useLatest';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';

interface ChatOrderState {
  order?: OrderRecord;
  hasScreenshots?: boolean;
  status: LoadStatus;
  /** Counts the restarts of the chat. */
  restarts: number;
  /** The chat waits for the order before it connects. */
  isAwaited: boolean;
}

/** The order of an order chat. `refresh` loads it again behind what is shown, `restart` also starts the chat anew. */
export function useChatOrder({ params }: ScreenProps<'OrderServiceChatDetail'>['route']) {
  const { orderId, roleType, dealType } = params;
  const [state, setState] = useState<ChatOrderState>({ status: 'loading', restarts: 0, isAwaited: true });
  const change = (next: Partial<ChatOrderState>) => setState((now) => ({ ...now, ...next }));
  const latest = useLatest();

  const load = useStableCallback(async (isQuiet: boolean) => {
    const isCurrent = latest.begin();
    if (!isQuiet) change({ status: 'loading', hasScreenshots: undefined });
    const answer = await call(ordersApi.detail, { orderId }, { quiet: isQuiet });
    if (!isCurrent()) return;
    if (!answer.ok || !answer.data) {
      return setState((now) => (now.status === 'loading' ? { ...now, status: 'failed' } : now));
    }
    change({ order: answer.data, status: 'ready', isAwaited: false });

    const isAccountBuyer = roleType === CurrentRole.Buyer && dealType === OrderDealType.Account;
    if (!isAccountBuyer || !answer.data.IsAllowScreenShot) return;
    const screenshots = await call(orderActionsApi.screenshots, { OrderId: orderId }, { quiet: isQuiet });
    if (isCurrent() && screenshots.ok) change({ hasScreenshots: Boolean(screenshots.data?.length) });
  });

  const getOrderDetail = useStableCallback(() => load(false));
  const refresh = useStableCallback(() => load(true));

  const restart = useStableCallback(() => {
    setState((now) => ({ ...now, restarts: now.restarts + 1, isAwaited: true }));
    void getOrderDetail();
  });

  useEffect(() => void getOrderDetail(), [getOrderDetail]);
  useAppEvent(UserLoginSuccessNoti, () => state.status === 'failed' && restart());

  const { order, hasScreenshots, status, restarts, isAwaited } = state;
  return {
    order,
    hasScreenshots,
    isStale: status !== 'ready',
    hasFailed: isAwaited && status === 'failed',
    session: isAwaited ? null : restarts,
    refresh,
    restart,
  };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
