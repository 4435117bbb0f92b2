import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * One function for the component's whole life that always runs the newest `callback`. Not for rendering.
 * Shared hooks use it rather than `useEffectEvent`, which inside a `memo` component keeps its first callback.
 */
export function useStableCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const newest = useRef(callback);
  // Runs before every other kind of effect, so none of them can reach a stale callback.
  useInsertionEffect(() => {
    newest.current = callback;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
