import { useEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** Runs `effect` a while after mounting, or after each time `isArmed` turns true, unless that has ended by then. */
export function useDelayedEffect(effect: () => void, delayMs: number, isArmed = true) {
  const run = useStableCallback(effect);
  useEffect(() => {
    if (!isArmed) return;
    const timer = setTimeout(run, delayMs);
    return () => clearTimeout(timer);
  }, [run, delayMs, isArmed]);
}
