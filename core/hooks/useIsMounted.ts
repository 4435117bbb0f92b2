import { useCallback, useEffect, useRef } from 'react';

/**
 * Ask it after an `await`, before touching a screen that may have gone. A press asks its lock's `isStillThere` before it
 * opens or closes anything.
 */
export function useIsMounted() {
  const gone = useRef(false);
  useEffect(() => {
    gone.current = false;
    return () => {
      gone.current = true;
    };
  }, []);
  return useCallback(() => !gone.current, []);
}
