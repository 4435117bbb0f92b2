/*
 * Renders the paged cards of one side's requests and joins them to their actions. The tabs and the
 * search share it, and each passes in a list that it has loaded itself. A press on a card comes
 * back here and goes to `useRequestActions` together with the request it belongs to.
 */
import type { FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/lists/PagedList';
import { CurrentRole } from '#/core/api/order/codes';
import type { PagedListState } from '#/core/hooks/usePagedList';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { useRequestActions } from '#/screens/seller-goods/price-reductions/actions/useRequestActions';
import { CellItem } from './CellItem';
import type { Side } from './sides';

interface RequestListProps {
  side: Side;
  list: PagedListState<ListedRequest>;
  /**
   * A search can't be pulled to refresh, and it leaves a seller free to open waiting orders.
   */
  isSearch?: boolean;
  /** False while another tab's page is in view. */
  isShown?: boolean;
  /**
   * Lets the search scroll its list back to the top.
   */
  ref?: Ref<FlashListRef<ListedRequest>>;
}

/** The cards of every list of price-reduction requests, with their actions. */
export function RequestList({
  side: { role },
  list,
  isSearch = false,
  isShown = true,
  ref,
}: RequestListProps) {
  // Waiting orders are blocked just in the seller's tabs, so both conditions are needed.
  const press = useRequestActions({
    list,
    isShown,
    blocksWaitingOrders: role === CurrentRole.Seller && !isSearch,
  });

  // In a browser, hidden pages ask for more rows, too.
  async function loadMore() {
    if (isShown) await list.loadMore();
  }

  return (
    <View style={styles.fill}>
      <PagedList
        ref={ref}
        list={{ ...list, loadMore }}
        pullable={!isSearch}
        renderItem={({ item }) => (
          <CellItem request={item} role={role} onPress={(what) => press(what, item)} />
        )}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: 5 },
});
