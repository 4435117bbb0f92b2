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

/** Android reports no fling if a list is too short to scroll. There, a swipe upwards counts as one. */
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
 * The list props that load more rows. A list also reports its end when it is only too short to fill the screen. So on
 * phones, each further page needs a fling as well.
 */
export function useMomentumGate(loadMore: () => unknown) {
  const seen = useRef({ fling: false, end: false });
  const swipe = useShortListSwipe(loadMore);

  // The list reports its end once, often while the finger is still down. So end and fling may come in either order.
  function record(signal: 'fling' | 'end') {
    seen.current[signal] = true;
    if (!seen.current.fling || !seen.current.end) return;
    seen.current = { fling: false, end: false };
    loadMore();
  }

  function onMomentumScrollBegin(event?: { nativeEvent?: Position }) {
    // Go by the position. After a failed page, a list does not report its end again. And an end that it reported while
    // it was still empty is no longer there.
    seen.current.end = isNearEnd(event?.nativeEvent) ?? seen.current.end;
    record('fling');
  }

  async function onEndReached() {
    record('end');
    // A screen reader scrolls without flings.
    if (await AccessibilityInfo.isScreenReaderEnabled()) record('fling');
  }

  return { ...swipe, onMomentumScrollBegin, onEndReached };
}
