/*
 * Draws one column of entries in which the middle row is the chosen one. The parent owns the
 * index: scrolling and presses report a new one through `onChange`, and the parent passes it back
 * to mark the entry. The column itself is moved when its content is laid out, when an entry is
 * pressed, and in a browser once a scroll has settled.
 */
import { useRef } from 'react';
import { Platform, ScrollView, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useRovingFocus } from '#/core/platform/focus/rovingFocus';
import { useMouseDrag } from '#/core/platform/gestures/mouseDrag';

/**
 * Serves as entry height, snap distance and divisor of the scroll offset, which must agree for the
 * right entry to be reported.
 */
export const WHEEL_ROW_HEIGHT = 40;
/**
 * Two rows above and two below make the wheel five rows, or 200, high. The same two rows of
 * padding let the first and last entries reach the middle, so offset 0 means entry 0.
 */
const ROWS_AROUND = 2;
const SETTLE_MS = 150;

interface WheelProps {
  label: string;
  entries: readonly string[];
  index: number;
  onChange: (index: number) => void;
}

/** A column that is turned by dragging, scrolling, the arrow keys or a tap on an entry. */
export function Wheel({ label, entries, index, onChange }: WheelProps) {
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller, 'y');
  useRovingFocus(scroller, index);
  const settling = useTimeout();
  const turnTo = (entry: number) =>
    scroller.current?.scrollTo({ y: entry * WHEEL_ROW_HEIGHT, animated: false });

  function follow(offset: number) {
    // An offset of 130 gives 3.25 and so entry 3. The limits matter when the column is pulled past
    // either end, where the offset is negative or too large. An empty list gives -1.
    const nearest = Math.min(Math.max(Math.round(offset / WHEEL_ROW_HEIGHT), 0), entries.length - 1);
    onChange(nearest);
    // A browser does not snap by itself.
    if (Platform.OS === 'web') settling.start(() => turnTo(nearest), SETTLE_MS);
  }

  return (
    <ScrollView
      ref={scroller}
      role="radiogroup"
      aria-label={label}
      snapToInterval={WHEEL_ROW_HEIGHT}
      decelerationRate="fast"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onContentSizeChange={() => turnTo(index)}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      style={styles.wheel}
      contentContainerStyle={styles.entries}
    >
      {entries.map((entry, position) => (
        <Touchable
          key={entry}
          label={entry}
          role="radio"
          aria-checked={position === index}
          tabIndex={position === index ? 0 : -1}
          onPress={() => {
            // The scroll that follows can report the same entry again through `follow`, so
            // `onChange` must cope with repeats.
            onChange(position);
            turnTo(position);
          }}
          style={styles.entry}
        >
          <Text style={position === index ? styles.chosen : styles.other}>{entry}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: (2 * ROWS_AROUND + 1) * WHEEL_ROW_HEIGHT },
  entries: { paddingVertical: ROWS_AROUND * WHEEL_ROW_HEIGHT },
  entry: { height: WHEEL_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  chosen: { fontSize: fontSize.heading, fontWeight: '600', color: CommonTitleGrayColor },
  other: { fontSize: fontSize.title, color: CommonLightGrayColor },
});
