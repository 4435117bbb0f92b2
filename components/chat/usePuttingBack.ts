import { useRef } from 'react';
import { Helper } from '#/core/validation/emptiness';

/**
 * Puts texts that did not go out back into a chat's box, several of them side by side, but not over anything that the
 * user has written there meanwhile. Call `begin` whenever the user writes or sends.
 */
export function usePuttingBack(setText: (change: (now: string) => string) => void) {
  const held = useRef('');
  return {
    begin() {
      held.current = '';
    },
    putBack(text: string) {
      const before = held.current;
      const whole = before ? `${before} ${text}` : text;
      held.current = whole;
      setText((now) => (Helper.isEmpty(now) || now === before ? whole : now));
    },
  };
}
