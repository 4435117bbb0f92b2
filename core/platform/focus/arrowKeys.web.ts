/*
 * Turns keydown events anywhere in the document into steps for the caller, ignoring keys that are
 * not in `STEPS`.
 */
import { useEffect, useEffectEvent } from 'react';

const STEPS: Record<string, -1 | 1> = { ArrowLeft: -1, ArrowRight: 1 };

export const hasPointer = matchMedia('(hover: hover)').matches;

export function useArrowKeys(onStep: (step: -1 | 1) => void) {
  // Always calls the latest `onStep`, so the listener below needs adding only once.
  const onKey = useEffectEvent(({ key }: KeyboardEvent) => {
    const step = STEPS[key];
    if (step) onStep(step);
  });

  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKey(event);
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
}
