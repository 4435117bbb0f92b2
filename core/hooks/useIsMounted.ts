import { useCallback, useEffect, useRef } from 'react';

/** Ask it after an `await`, before navigating or toasting on behalf of a screen that may have gone. */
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
