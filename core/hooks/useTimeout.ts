import { useEffect, useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';

function createTimeout(isMounted: () => boolean) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  return {
    start(callback: () => void, delayMs: number) {
      cancel();
      if (isMounted()) timer = setTimeout(callback, delayMs);
    },
    cancel,
  };
}

/** One timer that ends with the component. Starting it again replaces it, so it also debounces. */
export function useTimeout() {
  const isMounted = useIsMounted();
  const [timeout] = useState(() => createTimeout(isMounted));
  useEffect(() => timeout.cancel, [timeout]);
  return timeout;
}
