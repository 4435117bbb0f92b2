import { useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';

const readClocks = () => [Date.now(), performance.now()] as const;

/**
 * Counts whole seconds down to 0. `onEnd` runs at 0, but not if the countdown is stopped. It follows the clock, since
 * timers stand still while the user fetches a code from another app.
 */
export function useCountdown(onEnd: () => void) {
  const [seconds, setSeconds] = useState(0);
  const timeout = useTimeout();
  const end = useStableCallback(onEnd);

  const start = useStableCallback((from: number) => {
    let leftMs = from * 1000;
    let last = readClocks();
    const step = () => {
      const [date, ticks] = readClocks();
      // Go by the clock that has moved further. The date can be set back, and the other clock may stand still while the
      // phone sleeps.
      leftMs -= Math.max(date - last[0], ticks - last[1]);
      last = [date, ticks];
      if (leftMs > 0) {
        setSeconds(Math.ceil(leftMs / 1000));
        timeout.start(step, leftMs % 1000 || 1000);
      } else {
        timeout.cancel();
        setSeconds(0);
        end();
      }
    };
    step();
  });

  const stop = useStableCallback(() => {
    timeout.cancel();
    setSeconds(0);
  });

  return { seconds, running: seconds > 0, start, stop };
}
