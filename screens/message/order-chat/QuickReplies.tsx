/*
 * Shows the replies as a horizontal strip of chips between two arrow buttons. The scroll position
 * and the measured content width are the state from which the furthest offset, the disabled arrows
 * and the fading edge are derived. Arrows and finger scrolling both write the same offset, so the
 * controls follow whichever moved the strip. A pressed chip passes its reply's Id to sendTextMsg.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import type { OrderChatQuickReply } from '#/core/api/order/orderChat';
import {
  Common333333,
  CommonBackGroundColor,
  CommonBoderGrayColor,
  CommonWhite,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { FadingEdge } from '#/screens/message/conversations/FadingEdge';

const ARROW_WIDTH = 34;

interface QuickRepliesProps {
  replies: OrderChatQuickReply[];
  /**
   * Receives the reply's Id rather than its text.
   */
  sendTextMsg: (id: string) => Promise<unknown>;
}

/** Canned replies, a page at a time. */
export function QuickReplies({ replies, sendTextMsg }: QuickRepliesProps) {
  const chips = useRef<ScrollView>(null);
  const [offset, setOffset] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  // Assumes the row spans the whole window, with one arrow box at each end: a window 375 wide
  // leaves 375 - 68 = 307 for a page.
  const pageWidth = useWindowDimensions().width - 2 * ARROW_WIDTH;
  // Stays 0 until the content is measured, and when it fits on one page, so both arrows are then
  // disabled. Scroll offsets are rounded; without the floor, an end at 393.4 would be reported as
  // 393 and the next arrow would stay enabled there.
  const furthest = Math.max(Math.floor(contentWidth - pageWidth), 0);

  // Clamps the target to the strip. With pages of 307 and content 700 wide, furthest is 393:
  // turning forward from 0 goes to 307, then to 393 instead of 614, and turning back from there
  // goes to 86. The offset is set at once so the arrows react before the first scroll event, after
  // which onScroll reports the real position.
  function turn(pages: number) {
    const x = Math.min(Math.max(offset + pages * pageWidth, 0), furthest);
    setOffset(x);
    chips.current?.scrollTo({ x });
  }

  const arrow = (isDisabled: boolean) => ({
    size: 18,
    box: ARROW_WIDTH,
    disabled: isDisabled,
    style: isDisabled && styles.pale,
  });

  return (
    <View style={styles.row}>
      <IconButton
        label="上一页快捷回复"
        icon={ChevronLeft}
        onPress={() => turn(-1)}
        {...arrow(offset <= 0)}
      />
      <ScrollView
        ref={chips}
        horizontal
        snapToInterval={pageWidth}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={(event) => setOffset(Math.round(event.nativeEvent.contentOffset.x))}
        onContentSizeChange={setContentWidth}
        contentContainerStyle={styles.chips}
      >
        {replies.map((reply) => (
          <CommonTextItem key={reply.Id} data={reply} sendTextMsg={sendTextMsg} />
        ))}
      </ScrollView>
      {offset < furthest && <FadingEdge ground={CommonBackGroundColor} />}
      <IconButton
        label="下一页快捷回复"
        icon={ChevronRight}
        onPress={() => turn(1)}
        {...arrow(offset >= furthest)}
      />
    </View>
  );
}

interface CommonTextItemProps extends Pick<QuickRepliesProps, 'sendTextMsg'> {
  data: OrderChatQuickReply;
}

/**
 * A component of its own because useSubmitLock is a hook and cannot be called inside the map over
 * the replies.
 */
function CommonTextItem({ data, sendTextMsg }: CommonTextItemProps) {
  // The reply shows only once the service has posted it, which invites a second press.
  const send = useSubmitLock(() => sendTextMsg(data.Id));
  // The chip is 24 high; 12 more above and below make the touch area 48, the full height of the
  // strip.
  return (
    <Touchable
      label={data.Title}
      hitSlop={{ top: 12, bottom: 12 }}
      onPress={onFirstTap(send)}
      style={styles.chip}
    >
      <Text style={styles.title}>{data.Title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: CommonBackGroundColor },
  pale: { opacity: 0.4 },
  chips: { alignItems: 'center', gap: space.sm, height: 48 },
  chip: {
    justifyContent: 'center',
    height: 24,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: CommonBoderGrayColor,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  title: { fontSize: fontSize.caption, color: Common333333 },
});
