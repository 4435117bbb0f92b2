import type { PagedListState } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { NO_ANSWER } from '#/core/request/outcome';
import { getOrderInfos } from './lookups';

/** Keeps the orders of a list of chats as they are while it is in front. It loads anew whenever it comes back. */
export function useOrderStates<Row extends object>(
  { currentRows, applyNews }: Pick<PagedListState<Row>, 'currentRows' | 'applyNews'>,
  orderOf: (row: Row) => string | undefined,
) {
  async function look() {
    const ids = currentRows().flatMap((row) => orderOf(row) ?? []);
    const orders = await getOrderInfos(ids, { isSilent: true });
    const withOrder = (row: Row) => {
      const order = orders?.find(({ Id }) => Id === orderOf(row));
      return order ? { ...row, ...order } : row;
    };
    if (orders?.length) applyNews((rows) => rows.map(withOrder));
    return orders ? undefined : NO_ANSWER;
  }
  useOrderChanges(look, { loadsOnReturn: true });
}
