import { useEffect, useRef } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useOnFront } from '#/core/navigation/useOnFront';

/**
 * Asks once, on mount, and after a failure again each time the screen or the app comes to the front: a phone is
 * often without a network when the app starts. `ask` resolves with whether it has its answer.
 */
export function useUntilAnswered(ask: () => Promise<boolean>) {
  const hasFailed = useRef(false);
  const attempt = useStableCallback(async () => {
    hasFailed.current = false;
    hasFailed.current = !(await ask());
  });
  useEffect(() => void attempt(), [attempt]);
  useOnFront(() => hasFailed.current && attempt());
}
