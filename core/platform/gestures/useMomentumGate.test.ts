/*
 * Replays a series of scroll signals on one mounted gate and counts how often it asks for more
 * rows. Each word in a test's name is a key of `SIGNALS`, and what one signal leaves recorded
 * affects the next.
 */
import { renderHook } from '@testing-library/react-native';
import { AccessibilityInfo, type GestureResponderEvent, type LayoutChangeEvent } from 'react-native';
import { useMomentumGate } from '#/core/platform/gestures/useMomentumGate';

type Gate = ReturnType<typeof useMomentumGate>;

const WINDOW = { width: 390, height: 700 };

/**
 * From 0, 2000 - 0 - 700 = 1300 remain below, more than half a window (350), so a recorded end is
 * cleared. From 1300 nothing remains, so the fling counts as an end too.
 */
const flingFrom = (y: number) => (gate: Gate) =>
  gate.onMomentumScrollBegin({
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 390, height: 2000 },
      layoutMeasurement: WINDOW,
    },
  });

/**
 * A travel of -80 moves the finger from 400 up to 320, past the 24 that make a swipe. It counts
 * only if the content is no taller than the window of 700.
 */
const touch = (contentHeight: number, travel: number) => (gate: Gate) => {
  const at = (pageY: number) => ({ nativeEvent: { pageY } }) as GestureResponderEvent;
  gate.onLayout({ nativeEvent: { layout: WINDOW } } as LayoutChangeEvent);
  gate.onContentSizeChange(WINDOW.width, contentHeight);
  gate.onTouchStart(at(400));
  gate.onTouchEnd(at(400 + travel));
};

const SIGNALS: Record<string, (gate: Gate) => unknown> = {
  end: (gate) => gate.onEndReached(),
  // Without a position, the gate keeps the end it has recorded.
  fling: (gate) => gate.onMomentumScrollBegin(),
  'fling-at-top': flingFrom(0),
  'fling-at-end': flingFrom(1300),
  'swipe-short-list': touch(300, -80),
  'tap-short-list': touch(300, -3),
  'pull-short-list': touch(300, 80),
  'swipe-long-list': touch(2000, -80),
  'screen-reader': () => jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true),
};

test.each([
  ['end end', 0],
  ['fling fling', 0],
  ['fling end end', 1],
  ['end fling', 1],
  ['fling end fling end', 2],
  ['end fling-at-top', 0],
  ['fling end fling-at-end', 2],
  ['end swipe-short-list', 1],
  ['end tap-short-list pull-short-list swipe-long-list', 0],
  ['screen-reader end end', 2],
])('"%s" asks for %p further pages', async (signals, pages) => {
  const loadMore = jest.fn();
  const { result } = renderHook(() => useMomentumGate(loadMore));
  // Wait for each signal, as `onEndReached` records a screen reader's fling only after an
  // asynchronous check.
  for (const signal of signals.split(' ')) await SIGNALS[signal]?.(result.current);
  expect(loadMore).toHaveBeenCalledTimes(pages);
});
