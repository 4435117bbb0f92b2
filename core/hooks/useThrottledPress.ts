import { useRef } from 'react';
import { hasPassed } from '#/core/dates/spans';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/**
 * Runs the first press and drops further ones for `waitMs`. Dropped presses do not extend the wait. If several controls
 * share the callback, `controlOf` tells them apart, and each has its own wait.
 */
export function useThrottledPress<Args extends unknown[], Result = unknown>(
  onPress: ((...args: Args) => Result) | undefined,
  waitMs: number,
  controlOf?: (...args: Args) => string | number,
) {
  const lastRuns = useRef(new Map<string | number | undefined, number>());
  return useStableCallback((...args: Args): Result | undefined => {
    const control = controlOf?.(...args);
    if (!hasPassed(waitMs, lastRuns.current.get(control) ?? Number.NEGATIVE_INFINITY)) return undefined;
    lastRuns.current.set(control, Date.now());
    return onPress?.(...args);
  });
}
