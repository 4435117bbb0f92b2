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
  /** Of the first load, for which the chat waits. Later ones go on behind what is shown. */
  status: LoadStatus;
}

/** The order of an order chat. */
export function useChatOrder({ params }: ScreenProps<'OrderServiceChatDetail'>['route']) {
  const { orderId, roleType, dealType } = params;
  const [state, setState] = useState<ChatOrderState>({ status: 'loading' });
  const change = (next: Partial<ChatOrderState>) => setState((now) => ({ ...now, ...next }));
  const latest = useLatest();

  const load = useStableCallback(async (isQuiet: boolean) => {
    const isCurrent = latest.begin();
    if (!isQuiet) change({ status: 'loading' });
    const answer = await call(ordersApi.detail, { orderId }, { isSilent: isQuiet });
    if (!isCurrent()) return undefined;
    if (!answer.ok || !answer.data) {
      setState((now) => (now.status === 'loading' ? { ...now, status: 'failed' } : now));
      return answer;
    }
    change({ order: answer.data, status: 'ready' });

    const isAccountBuyer = roleType === CurrentRole.Buyer && dealType === OrderDealType.Account;
    if (!isAccountBuyer || !answer.data.IsAllowScreenShot) return answer;
    const screenshots = await call(orderActionsApi.screenshots, { OrderId: orderId }, { quiet: isQuiet });
    if (isCurrent() && screenshots.ok) change({ hasScreenshots: Boolean(screenshots.data?.length) });
    return answer;
  });

  const getOrderDetail = useStableCallback(() => load(false));
  const refresh = useStableCallback(() => load(true));

  useEffect(() => void getOrderDetail(), [getOrderDetail]);
  useAppEvent(UserLoginSuccessNoti, () => state.status === 'failed' && getOrderDetail());

  return { ...state, refresh, retry: getOrderDetail };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
