import { useCallback, useEffect, useRef } from 'react';

/**
 * Returns a check to call after an `await`, before you change a screen that may be gone. In a press handler, use the
 * lock's `isStillThere` before you open or close anything.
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
