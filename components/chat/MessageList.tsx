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

/** On Android the list shifts its rows about when it begins with the last. There it goes to its end before it shows. */
const BEGINS_AT_END = Platform.OS !== 'android';

/** A reader who is nearer to the end than this part of the height is at it. */
const NEAR_END = 0.2;

interface RowsProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Cells are recycled among rows of one kind. */
  kindOf: (row: Row) => string | number | undefined;
  /** Keep it the same function between renders, or every row in sight is drawn again. */
  renderRow: (row: Row) => ReactNode;
  /** Takes the reader to the end whenever it grows. */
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
 * The messages of a chat, oldest first. Whoever is at their end stays there, whatever comes, grows or takes room; any other
 * reader keeps their place.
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
  /** Of all rows, at the last scroll. */
  const height = useRef<number>(undefined);
  /** As it opens it goes to its end anyway, once it has been laid out. */
  const [firstRequests] = useState(endRequests);
  const [isLong] = useState(rows.length >= SCREENFUL);
  const [anchoring] = useState({ startRenderingFromBottom: isLong && BEGINS_AT_END });
  const [isInPlace, setInPlace] = useState(!isLong || BEGINS_AT_END);

  const jumpToEnd = useStableCallback(() => {
    isAtEnd.current = true;
    return list.current?.scrollToEnd({ animated: false });
  });
  const follow = () => isInPlace && isAtEnd.current && void jumpToEnd();

  function goToPlace() {
    const arrival = list.current?.scrollToIndex({ index: rows.length - 1, animated: false });
    Promise.resolve(arrival)
      // Rows that have found their height on the way have moved the end.
      .then(jumpToEnd)
      .finally(() => setInPlace(true));
  }

  useEffect(() => {
    if (endRequests !== firstRequests) jumpToEnd();
  }, [endRequests, firstRequests, jumpToEnd]);

  function noteEnd({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement: frame } = nativeEvent;
    const { current: former = contentSize.height } = height;
    height.current = contentSize.height;
    // Rows that come or grow make the list itself move, which takes nobody from the end.
    if (former !== contentSize.height) return;
    isAtEnd.current = contentSize.height - contentOffset.y - frame.height < NEAR_END * frame.height;
  }

  return (
    <View role="log" aria-label="聊天记录" aria-live="off" onLayout={follow} style={styles.frame}>
      <FlashList
        CellRendererComponent={ListCell}
        ref={list}
        // The keys that scroll need a place for the focus.
        tabIndex={0}
        data={rows}
        keyExtractor={keyOf}
        getItemType={kindOf}
        // Keyed, because a recycled cell must not hand one message's state to another.
        renderItem={({ item }) => <Fragment key={keyOf(item)}>{renderRow(item)}</Fragment>}
        maintainVisibleContentPosition={anchoring}
        onScroll={noteEnd}
        onContentSizeChange={follow}
        onLoad={goToPlace}
        style={!isInPlace && styles.unseen}
        refreshControl={
          <PullToRefresh enabled={hasOlder} refreshing={isLoadingOlder} onRefresh={refreshData} />
        }
        ListHeaderComponent={<Text style={styles.hint}>{hasOlder ? '下拉查看更早的消息' : ' '}</Text>}
        keyboardShouldPersistTaps="handled"
        // A browser reports every scroll as a drag, so an arriving message would end the typing.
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
