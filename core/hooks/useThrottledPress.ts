import { useRef } from 'react';
import { hasPassed } from '#/core/dates/spans';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** Runs the first press and drops further ones for `waitMs`. Dropped presses do not extend the wait. */
export function useThrottledPress<Args extends unknown[]>(
  onPress: ((...args: Args) => unknown) | undefined,
  waitMs: number,
) {
  const lastRunAt = useRef(Number.NEGATIVE_INFINITY);
  return useStableCallback((...args: Args) => {
    if (!hasPassed(waitMs, lastRunAt.current)) return;
    lastRunAt.current = Date.now();
    onPress?.(...args);
  });
}
