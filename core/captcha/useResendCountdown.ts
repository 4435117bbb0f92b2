import { useState } from 'react';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useStableCallback } from '#/core/hooks/useStableCallback';

const WAIT_SECONDS = 60;

export interface ResendLabels {
  first: string;
  waiting(seconds: number): string;
  again: string;
}

/**
 * The minute between two codes, or what is left of it. The label changes with the first tick. A control that locks at
 * once goes by `running`, and one that locks with the label by `isWaiting`. Where the user types the `address` that the code
 * goes to, another one need not wait.
 */
export function useResendCountdown(labels: ResendLabels, address = '') {
  const [hasEnded, setEnded] = useState(false);
  const [wholeWait, setWholeWait] = useState(WAIT_SECONDS);
  const [sentTo, setSentTo] = useState(address);
  const { seconds, running: isCounting, start } = useCountdown(() => setEnded(true));
  const running = isCounting && sentTo === address;

  const handleCodeButtonText = useStableCallback((length: number = WAIT_SECONDS, to: string = address) => {
    setWholeWait(length);
    setSentTo(to);
    start(length);
  });

  const resting = hasEnded ? labels.again : labels.first;
  const isWaiting = running && seconds < wholeWait;
  const label = isWaiting ? labels.waiting(seconds) : resting;
  return { label, running, isWaiting, handleCodeButtonText };
}
