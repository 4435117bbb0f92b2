import { orderChatApi } from '#/core/api/order/orderChat';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { lookUp } from './lookups';

/** Keeps the orders of a list of chats as they are while it is in front. It loads anew whenever it comes back. */
export function useOrderStates<Row extends object>(
  { currentRows, applyNews }: Pick<PagedListState<Row>, 'currentRows' | 'applyNews'>,
  orderOf: (row: Row) => string | undefined,
) {
  async function look() {
    const orderIds = currentRows().flatMap((row) => orderOf(row) ?? []);
    if (orderIds.length === 0) return undefined;
    const answer = await call(orderChatApi.orderInfos, { orderIds }, { isSilent: true });
    const orders = await lookUp(orderIds, async () => answer);
    const withOrder = (row: Row) => {
      const order = orders?.find(({ Id }) => Id === orderOf(row));
      return order ? { ...row, ...order } : row;
    };
    if (orders?.length) applyNews((rows) => rows.map(withOrder));
    return answer;
  }
  useOrderChanges(look, { loadsOnReturn: true });
}
