import { useState } from 'react';
import { useCountdown } from '#/core/hooks/useCountdown';

const WAIT_SECONDS = 60;

export interface ResendLabels {
  first: string;
  waiting(seconds: number): string;
  again: string;
}

/** The minute between two codes. The control locks at once, but its label changes with the first tick. */
export function useResendCountdown(labels: ResendLabels) {
  const [hasEnded, setEnded] = useState(false);
  const { seconds, running, start } = useCountdown(() => setEnded(true));

  const resting = hasEnded ? labels.again : labels.first;
  const label = running && seconds < WAIT_SECONDS ? labels.waiting(seconds) : resting;
  return { label, running, handleCodeButtonText: start };
}
