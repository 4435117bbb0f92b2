import { CurrentRole, OrderDealType } from '#/core/api/order/codes';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { createRefusal, type Outcome } from '#/core/request/outcome';

async function getOrderDetail(orderId: string, options: CallOptions): Promise<Outcome<OrderRecord>> {
  const answer = await call(ordersApi.detail, { orderId }, options);
  if (!answer.ok) return answer;
  return answer.data ? { ok: true, data: answer.data } : createRefusal('');
}

/** Loads the order that a chat is about. */
export function useChatOrder({ params }: ScreenProps<'OrderServiceChatDetail'>['route']) {
  const { orderId, roleType, dealType } = params;
  const { data: order, status, reload } = useLoad((options) => getOrderDetail(orderId, options));
  const isAccountBuyer = roleType === CurrentRole.Buyer && dealType === OrderDealType.Account;
  const screenshots = useLoad((options) => call(orderActionsApi.screenshots, { OrderId: orderId }, options), {
    enabled: isAccountBuyer && Boolean(order?.IsAllowScreenShot),
  });

  function refresh() {
    void screenshots.reload();
    return reload();
  }

  const hasScreenshots = screenshots.status === 'ready' ? Boolean(screenshots.data?.length) : undefined;
  return { order, status, hasScreenshots, refresh, retry: reload };
}

export type ChatOrder = ReturnType<typeof useChatOrder>;
