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

/** Low enough to show whole under a list's own header. */
const PLACEHOLDER_HEIGHT = 420;
/** How many unused rows a list keeps for reuse. Without a limit, it would keep screenfuls after a long jump. */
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
  /** Takes the place of the whole failed state. */
  failed?: ReactElement;
  /** The end-of-list text. */
  endTip?: string;
  /** Shows the end text in an empty list, too. */
  endsEmpty?: boolean;
  pullable?: boolean;
  /** Waits this long after the last of several end-of-list signals, and then loads one page. */
  debounceMs?: number;
  /** Keeps the last row above the home indicator. Turn this off if a tab bar or a bottom bar lies below the list. */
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
  // With a key, a row keeps its views when the list changes. So a press can't begin on one row and end on another.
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
