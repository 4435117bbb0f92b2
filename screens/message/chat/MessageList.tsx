import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type LayoutChangeEvent, Platform, StyleSheet, Text, View } from 'react-native';
import { ListCell } from '#/components/lists/ListCell';
import { LoadState } from '#/components/lists/LoadState';
import { PullToRefresh } from '#/components/lists/PullToRefresh';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { type BubbleInputs, MessageBubble } from './bubbles/MessageBubble';
import type { ChatRow } from './transcript';
import type { Chat } from './useChat';

/** Lets new rows find their height first. */
const SCROLL_DELAY_MS = 500;

/** About as many messages as fill the screen. */
const SCREENFUL = 8;

/**
 * A long talk opens at its end, while a short one reads from the top. Either follows its end while that is in
 * sight, and holds its place when older rows come in above.
 */
const anchoringFor = (rows: readonly ChatRow[]) => ({
  startRenderingFromBottom: rows.length >= SCREENFUL,
  autoscrollToBottomThreshold: 0.2,
});

type MessageListProps = Chat['list'] & {
  status: LoadStatus;
  onRetry: () => void;
  ownMark: string;
  bubbles?: BubbleInputs;
};

const keyOf = (row: ChatRow) => row.key;
const kindOf = (row: ChatRow) => row.content.ContentType;

export function MessageList({ status, onRetry, ...list }: MessageListProps) {
  if (list.rows.length > 0 || list.hasOlder) return <Rows {...list} />;
  if (status !== 'ready') return <LoadState status={status} onRetry={onRetry} />;
  return <Text style={[styles.hint, styles.empty]}>暂无消息</Text>;
}

function Rows({
  rows,
  endRequests,
  hasOlder,
  isLoadingOlder,
  refreshData,
  ownMark,
  bubbles,
}: Omit<MessageListProps, 'status' | 'onRetry'>) {
  const list = useRef<FlashListRef<ChatRow>>(null);
  const height = useRef(0);
  const delay = useTimeout();
  const [anchoring] = useState(() => anchoringFor(rows));

  const jumpToEnd = useStableCallback(() => list.current?.scrollToEnd({ animated: false }));
  const scrollToEnd = useStableCallback(() => delay.start(jumpToEnd, SCROLL_DELAY_MS));

  useEffect(() => {
    if (endRequests > 0) scrollToEnd();
  }, [endRequests, scrollToEnd]);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardWillShow', scrollToEnd);
    return () => subscription.remove();
  }, [scrollToEnd]);

  /** The keyboard and the emoji panel must not hide what is being answered. */
  function keepEndInSight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.height === 0) return;
    if (layout.height < height.current) jumpToEnd();
    height.current = layout.height;
  }

  return (
    <View role="log" aria-label="聊天记录" aria-live="off" onLayout={keepEndInSight} style={styles.frame}>
      <FlashList
        CellRendererComponent={ListCell}
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={kindOf}
        // Keyed, because a recycled cell must not hand one message's state to another.
        renderItem={({ item }) => (
          <MessageBubble
            key={item.key}
            row={item}
            isSender={ownMark !== '' && item.message.SenderMark === ownMark}
            {...bubbles}
          />
        )}
        maintainVisibleContentPosition={anchoring}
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
  hint: {
    paddingVertical: space.sm,
    fontSize: fontSize.caption,
    lineHeight: 16,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
  empty: { marginTop: space.xl },
});
