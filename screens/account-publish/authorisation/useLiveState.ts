import { useRef, useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** State as it is drawn, and as it stands already while several answers arrive between two renders. */
export function useLiveState<State>(initial: State) {
  const newest = useRef(initial);
  const [shown, show] = useState(initial);
  const change = useStableCallback((next: State) => {
    newest.current = next;
    show(next);
  });
  return { shown, current: useStableCallback(() => newest.current), change };
}
