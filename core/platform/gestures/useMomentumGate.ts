import { useRef } from 'react';
import {
  AccessibilityInfo,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
} from 'react-native';

/** How far a finger must travel upwards to count as a swipe. */
const SWIPE_DISTANCE = 24;

type Position = Partial<Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>>;

function isNearEnd({ contentOffset, contentSize, layoutMeasurement: window }: Position = {}) {
  if (!contentOffset || !contentSize || !window) return undefined;
  return contentSize.height - contentOffset.y - window.height < window.height / 2;
}

/** Android reports no fling for a list that is too short to scroll, so there a swipe upwards stands for one. */
function useShortListSwipe(onSwipe: () => unknown) {
  const seen = useRef({ windowHeight: 0, contentHeight: 0, touchY: 0 });

  return {
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      seen.current.windowHeight = nativeEvent.layout.height;
    },
    onContentSizeChange(_width: number, height: number) {
      seen.current.contentHeight = height;
    },
    onTouchStart({ nativeEvent }: GestureResponderEvent) {
      seen.current.touchY = nativeEvent.pageY;
    },
    onTouchEnd({ nativeEvent }: GestureResponderEvent) {
      const { windowHeight, contentHeight, touchY } = seen.current;
      if (contentHeight <= windowHeight && touchY - nativeEvent.pageY >= SWIPE_DISTANCE) onSwipe();
    },
  };
}

/**
 * The list props that ask for more rows. A list also reports its end when it is merely too short to
 * fill the screen, so on phones each further page needs a fling as well.
 */
export function useMomentumGate(loadMore: () => unknown) {
  const seen = useRef({ fling: false, end: false });
  const swipe = useShortListSwipe(loadMore);

  // The end is reported once, often while the finger is still down, so the two may come in either order.
  function note(signal: 'fling' | 'end') {
    seen.current[signal] = true;
    if (!seen.current.fling || !seen.current.end) return;
    seen.current = { fling: false, end: false };
    loadMore();
  }

  function onMomentumScrollBegin(event?: { nativeEvent?: Position }) {
    // The position knows best: a list rests silently at its end after a failed page, and the end
    // that it reported while it was still empty is no longer there.
    seen.current.end = isNearEnd(event?.nativeEvent) ?? seen.current.end;
    note('fling');
  }

  async function onEndReached() {
    note('end');
    // A screen reader scrolls without flings.
    if (await AccessibilityInfo.isScreenReaderEnabled()) note('fling');
  }

  return { ...swipe, onMomentumScrollBegin, onEndReached };
}
