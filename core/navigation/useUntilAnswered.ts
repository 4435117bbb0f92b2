import { useEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { type Extra, useExtras } from '#/core/navigation/useExtras';

/**
 * Asks once, on mount, and after a failure again at each next chance: a phone is often without a network when the app
 * starts. Gives the function that asks anew.
 */
export function useUntilAnswered(ask: Extra) {
  const add = useExtras();
  const attempt = useStableCallback(ask);
  useEffect(() => void add(attempt), [add, attempt]);
  return () => add(attempt);
}
