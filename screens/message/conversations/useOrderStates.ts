import type { PagedListState } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { dataOrNull } from '#/core/request/outcome';
import { getOrderInfos } from './lookups';

/** Keeps the orders of a list of chats as they are while it is in front. It loads anew whenever it comes back. */
export function useOrderStates<Row extends object>(
  { currentRows, applyNews }: Pick<PagedListState<Row>, 'currentRows' | 'applyNews'>,
  orderOf: (row: Row) => string | undefined,
) {
  async function look() {
    const orderIds = currentRows().flatMap((row) => orderOf(row) ?? []);
    const orders = await getOrderInfos(orderIds, { isSilent: true });
    const known = dataOrNull(orders) ?? [];
    const withOrder = (row: Row) => {
      const order = known.find(({ Id }) => Id === orderOf(row));
      return order ? { ...row, ...order } : row;
    };
    if (known.length > 0) applyNews((rows) => rows.map(withOrder));
    return orders;
  }
  useOrderChanges(look, { loadsOnReturn: true });
}
