import type { PagedListState } from '#/core/hooks/usePagedList';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { dataOrNull } from '#/core/request/outcome';
import { getOrderInfos } from './lookups';

/**
 * Updates the orders in a list of chats while the list is in front. Behind another screen, the list waits and reloads
 * when the user returns.
 */
export function useOrderStates<Row extends object>(
  { currentRows, applyUpdate }: Pick<PagedListState<Row>, 'currentRows' | 'applyUpdate'>,
  orderOf: (row: Row) => string | undefined,
) {
  async function reloadOrders() {
    const orderIds = currentRows().flatMap((row) => orderOf(row) ?? []);
    const orders = await getOrderInfos(orderIds, { isSilent: true });
    const known = dataOrNull(orders) ?? [];
    const withOrder = (row: Row) => {
      const order = known.find(({ Id }) => Id === orderOf(row));
      return order ? { ...row, ...order } : row;
    };
    if (known.length > 0) applyUpdate((rows) => rows.map(withOrder));
    return orders;
  }
  useOrderChanges(reloadOrders, { loadsOnReturn: true });
}
