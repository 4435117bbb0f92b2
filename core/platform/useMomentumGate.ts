import { useRef } from 'react';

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

  return { onMomentumScrollBegin: () => note('fling'), onEndReached: () => note('end') };
}
