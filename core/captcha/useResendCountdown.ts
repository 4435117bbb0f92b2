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
 * The wait before another code can be sent: a minute, or the rest of one. `running` is true at once. `isWaiting` is
 * true only from the first tick, when the label changes. If the user types the phone number or e-mail that gets the
 * code, pass it as `address`: a code to another one need not wait.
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
