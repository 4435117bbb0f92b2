import { useState } from 'react';
import { useCountdown } from '#/core/hooks/useCountdown';

const WAIT_SECONDS = 60;

export interface ResendLabels {
  first: string;
  waiting(seconds: number): string;
  again: string;
}

/**
 * The minute between two codes. The label changes with the first tick. A control that locks at once goes by `running`,
 * and one that locks with the label by `isWaiting`.
 */
export function useResendCountdown(labels: ResendLabels) {
  const [hasEnded, setEnded] = useState(false);
  const { seconds, running, start } = useCountdown(() => setEnded(true));

  const resting = hasEnded ? labels.again : labels.first;
  const isWaiting = running && seconds < WAIT_SECONDS;
  const label = isWaiting ? labels.waiting(seconds) : resting;
  return { label, running, isWaiting, handleCodeButtonText: start };
}
