import { useRef } from 'react';
import type { NativeScrollEvent } from 'react-native';

type Position = Partial<Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>>;

function isNearEnd({ contentOffset, contentSize, layoutMeasurement: window }: Position = {}) {
  if (!contentOffset || !contentSize || !window) return false;
  return contentSize.height - contentOffset.y - window.height < window.height / 2;
}

/**
 * The list props that ask for more rows. A list also reports its end when it is merely too short to
 * fill the screen, so on phones each further page needs a fling as well.
 */
export function useMomentumGate(loadMore: () => unknown) {
  const seen = useRef({ fling: false, end: false });

  // The end is reported once, often while the finger is still down, so the two may come in either order.
  function note(signal: 'fling' | 'end') {
    seen.current[signal] = true;
    if (!seen.current.fling || !seen.current.end) return;
    seen.current = { fling: false, end: false };
    loadMore();
  }

  function onMomentumScrollBegin(event?: { nativeEvent?: Position }) {
    // After a page has failed, the list rests at an end that it will not report again.
    if (isNearEnd(event?.nativeEvent)) seen.current.end = true;
    note('fling');
  }

  return { onMomentumScrollBegin, onEndReached: () => note('end') };
}
