import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { ListCell } from '#/components/lists/ListCell';
import { LoadState } from '#/components/lists/LoadState';
import { PullToRefresh } from '#/components/lists/PullToRefresh';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** About as many messages as fill the screen. */
const SCREENFUL = 8;

/**
 * Whether the list can start at its end. On Android the rows would jump, so there the list scrolls to its end before it
 * is shown.
 */
const BEGINS_AT_END = Platform.OS !== 'android';

/** The reader counts as at the end if it is closer than this fraction of the list's height. */
const NEAR_END = 0.2;

interface RowsProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** A recycled cell is reused only for a row of the same kind. */
  kindOf: (row: Row) => string | number | undefined;
  /** Keep it the same function between renders, or every row in sight is drawn again. */
  renderRow: (row: Row) => ReactNode;
  /** The list scrolls to its end whenever this number grows. */
  endRequests: number;
  hasOlder: boolean;
  isLoadingOlder: boolean;
  refreshData: () => void;
}

interface MessageListProps<Row> extends RowsProps<Row> {
  status: LoadStatus;
  onRetry: () => void;
}

/**
 * The messages of a chat, oldest first. A reader at the end of the list stays there when messages arrive or the layout
 * changes. Any other reader keeps their place.
 */
export function MessageList<Row>({ status, onRetry, ...list }: MessageListProps<Row>) {
  if (list.rows.length > 0 || list.hasOlder) return <Rows {...list} />;
  if (status !== 'ready') return <LoadState status={status} onRetry={onRetry} />;
  return <Text style={[styles.hint, styles.empty]}>暂无消息</Text>;
}

function Rows<Row>({
  rows,
  keyOf,
  kindOf,
  renderRow,
  endRequests,
  hasOlder,
  isLoadingOlder,
  refreshData,
}: RowsProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const isAtEnd = useRef(true);
  /** On phones: the user drags the list, or it still moves after a flick. */
  const isDragged = useRef(false);
  /** The height of all rows, at the last scroll event. */
  const height = useRef<number>(undefined);
  /** The value of `endRequests` when the list opened. It causes no scroll, since the list opens at its end anyway. */
  const [firstRequests] = useState(endRequests);
  const [isLong] = useState(rows.length >= SCREENFUL);
  const [anchoring] = useState({ startRenderingFromBottom: isLong && BEGINS_AT_END });
  const [isInPlace, setInPlace] = useState(!isLong || BEGINS_AT_END);

  const jumpToEnd = useStableCallback(() => {
    isAtEnd.current = true;
    isDragged.current = false;
    return list.current?.scrollToEnd({ animated: false });
  });
  const follow = () => isInPlace && isAtEnd.current && !isDragged.current && void jumpToEnd();

  function goToPlace() {
    const arrival = list.current?.scrollToIndex({ index: rows.length - 1, animated: false });
    Promise.resolve(arrival)
      // Jump again: rows that were measured during this scroll have moved the end.
      .then(jumpToEnd)
      .finally(() => setInPlace(true));
  }

  useEffect(() => {
    if (endRequests !== firstRequests) jumpToEnd();
  }, [endRequests, firstRequests, jumpToEnd]);

  function updateIsAtEnd({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement: frame } = nativeEvent;
    const { current: former = contentSize.height } = height;
    height.current = contentSize.height;
    // New or growing rows cause scroll events too, which don't mean that the reader has left the end.
    if (former !== contentSize.height && !isDragged.current) return;
    isAtEnd.current = contentSize.height - contentOffset.y - frame.height < NEAR_END * frame.height;
  }

  function beginDrag() {
    isDragged.current = true;
  }

  function endDrag() {
    isDragged.current = false;
  }

  return (
    <View role="log" aria-label="聊天记录" aria-live="off" onLayout={follow} style={styles.frame}>
      <FlashList
        CellRendererComponent={ListCell}
        ref={list}
        // Focusable, so that the keyboard can scroll the list.
        tabIndex={0}
        data={rows}
        keyExtractor={keyOf}
        getItemType={kindOf}
        // Keyed, because a recycled cell must not hand one message's state to another.
        renderItem={({ item }) => <Fragment key={keyOf(item)}>{renderRow(item)}</Fragment>}
        maintainVisibleContentPosition={anchoring}
        onScroll={updateIsAtEnd}
        onScrollBeginDrag={beginDrag}
        onScrollEndDrag={endDrag}
        onMomentumScrollBegin={beginDrag}
        onMomentumScrollEnd={endDrag}
        onContentSizeChange={follow}
        onLoad={goToPlace}
        style={!isInPlace && styles.unseen}
        refreshControl={
          <PullToRefresh enabled={hasOlder} refreshing={isLoadingOlder} onRefresh={refreshData} />
        }
        ListHeaderComponent={<Text style={styles.hint}>{hasOlder ? '下拉查看更早的消息' : ' '}</Text>}
        keyboardShouldPersistTaps="handled"
        // A browser reports every scroll as a drag, so an arriving message would take the focus from the input.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  unseen: { opacity: 0 },
  hint: {
    paddingVertical: space.sm,
    fontSize: fontSize.caption,
    lineHeight: 16,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
  empty: { marginTop: space.xl },
});
