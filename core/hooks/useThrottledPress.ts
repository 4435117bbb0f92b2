import { useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** Runs the first press and drops further ones for `waitMs`. Dropped presses do not extend the wait. */
export function useThrottledPress<Args extends unknown[]>(
  onPress: ((...args: Args) => unknown) | undefined,
  waitMs: number,
) {
  const lastRunAt = useRef(Number.NEGATIVE_INFINITY);
  return useStableCallback((...args: Args) => {
    const elapsed = Date.now() - lastRunAt.current;
    // A clock that was set back must not leave the control dead.
    if (elapsed >= 0 && elapsed < waitMs) return;
    lastRunAt.current = Date.now();
    onPress?.(...args);
  });
}
