import { useEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/**
 * Runs `effect` after the delay, counted from mounting or from when `isArmed` turns true, unless that turns false
 * before.
 */
export function useDelayedEffect(effect: () => void, delayMs: number, isArmed = true) {
  const run = useStableCallback(effect);
  useEffect(() => {
    if (!isArmed) return;
    const timer = setTimeout(run, delayMs);
    return () => clearTimeout(timer);
  }, [run, delayMs, isArmed]);
}
