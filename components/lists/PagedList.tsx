import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FooterState } from '#/core/hooks/pager';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useRowFocus } from '#/core/platform/focus/rowFocus';
import { useMomentumGate } from '#/core/platform/gestures/useMomentumGate';
import { CommonListViewFooter } from './CommonListViewFooter';
import { CommonLoadingEmptyView } from './CommonLoadingEmptyView';
import { ListCell } from './ListCell';
import { LoadState } from './LoadState';
import { PullToRefresh } from './PullToRefresh';

/** Short enough to show whole under a list's own header. */
const PLACEHOLDER_HEIGHT = 420;
/** After a long jump the list can build several screenfuls at once. Without a limit it would keep them all for reuse. */
const SPARE_ROWS = 5;

type Managed =
  | 'data'
  | 'refreshing'
  | 'onRefresh'
  | 'refreshControl'
  | keyof ReturnType<typeof useMomentumGate>
  | 'ListEmptyComponent'
  | 'ListFooterComponent';

interface PagedListProps<Row> extends Omit<FlashListProps<Row>, Managed> {
  /** From `usePagedList` or `useCursorList`. */
  list: PagedListState<Row>;
  emptyTitle?: string;
  /** Takes the place of the whole empty state. */
  empty?: ReactElement;
  /** The same for the failed state. */
  failed?: ReactElement;
  /** The end-of-list text. */
  endTip?: string;
  /** An empty list tells its end, too. */
  endsEmpty?: boolean;
  pullable?: boolean;
  /** Of a burst of end-of-list signals only the last acts, this long after it. */
  debounceMs?: number;
  /** Keeps the last row clear of the home indicator. Turn it off above a tab bar or a bottom bar. */
  safeBottom?: boolean;
  ref?: Ref<FlashListRef<Row>>;
}

/** A virtualised list with pull to refresh, paging, and its loading, empty, failed and end states. */
export function PagedList<Row>({
  list,
  emptyTitle,
  empty,
  failed,
  endTip,
  endsEmpty = false,
  pullable = true,
  debounceMs,
  safeBottom = true,
  ...rest
}: PagedListProps<Row>) {
  const { keyOf } = list;
  // With a key a row keeps its views as the list changes, so that a press can only end on the row where it began.
  const keyExtractor = rest.keyExtractor ?? (keyOf && ((row: Row) => String(keyOf(row))));
  const { bottom } = useSafeAreaInsets();
  const debounce = useTimeout();
  const paging = useMomentumGate(
    debounceMs ? () => debounce.start(list.loadMore, debounceMs) : list.loadMore,
  );
  const rowFocus = useRowFocus((index) => {
    const row = list.rows[index];
    return row !== undefined && keyExtractor ? keyExtractor(row, index) : String(index);
  });
  const isEmpty = list.status === 'ready' && list.rows.length === 0;

  function placeholder() {
    if (list.status === 'failed') {
      return failed ?? <LoadState status="failed" onRetry={list.reload} style={styles.failed} />;
    }
    if (isEmpty && empty) return empty;
    return <CommonLoadingEmptyView showEmptyView={isEmpty} title={emptyTitle} height={PLACEHOLDER_HEIGHT} />;
  }

  return (
    <FlashList
      CellRendererComponent={ListCell}
      // A list whose rows hold no control must still scroll by the arrow keys.
      tabIndex={0}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.3}
      maxItemsInRecyclePool={SPARE_ROWS}
      // Rows that a refresh adds at the top must come into view.
      maintainVisibleContentPosition={{ disabled: true }}
      {...rowFocus}
      {...rest}
      keyExtractor={keyExtractor}
      data={list.rows}
      {...paging}
      refreshControl={
        pullable ? <PullToRefresh refreshing={list.refreshing} onRefresh={list.refresh} /> : undefined
      }
      ListEmptyComponent={placeholder()}
      ListFooterComponent={
        <View style={safeBottom && { paddingBottom: bottom }}>
          <CommonListViewFooter
            state={endsEmpty && isEmpty ? FooterState.End : list.footer}
            tip={endTip}
            onRetry={list.loadMore}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  failed: { minHeight: PLACEHOLDER_HEIGHT },
});
