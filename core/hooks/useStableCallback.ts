import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Returns one function for the component's whole life, which always runs the newest `callback`. Don't call it while
 * rendering. Shared hooks use this instead of `useEffectEvent`, which keeps its first callback inside a `memo`
 * component.
 */
export function useStableCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const newest = useRef(callback);
  // Runs before every other kind of effect, so none of them can reach a stale callback.
  useInsertionEffect(() => {
    newest.current = callback;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
