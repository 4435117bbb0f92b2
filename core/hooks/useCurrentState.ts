import { useRef, useState } from 'react';
import { useStableCallback } from './useStableCallback';

/** State whose newest value can be read at once, when several events arrive between two renders. */
export function useCurrentState<State>(initial: State) {
  const newest = useRef(initial);
  const [shown, setShown] = useState(initial);
  const change = useStableCallback((update: (state: State) => State) => {
    newest.current = update(newest.current);
    setShown(newest.current);
  });
  return { shown, current: useStableCallback(() => newest.current), change };
}
