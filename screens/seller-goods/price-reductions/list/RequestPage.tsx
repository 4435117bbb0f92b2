import { CurrentRole } from '#/core/api/order/codes';
import { useAppEvent } from '#/core/events/useAppEvent';
import { usePagedList } from '#/core/hooks/usePagedList';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { useReloadAfterCashier } from '#/core/pay/useReloadAfterCashier';
import { loadRequests } from './loadRequests';
import { RequestList } from './RequestList';
import type { Side } from './sides';

interface RequestPageProps {
  side: Side;
  /** Its `TabStatus`. */
  type: string;
  routeKey: string;
  isShown: boolean;
}

export function RequestPage({ side, type, routeKey, isShown }: RequestPageProps) {
  const list = usePagedList<ListedRequest>({
    keyOf: ({ Id }) => Id,
    load: (PageIndex, context) => loadRequests({ TabStatus: type, RoleType: side.role, PageIndex }, context),
  });

  const notePayment = () => side.role === CurrentRole.Buyer && list.reload();
  useAppEvent('OrderPaySuccess', notePayment);
  useReloadAfterCashier(routeKey, notePayment);

  return <RequestList side={side} list={list} isShown={isShown} />;
}
