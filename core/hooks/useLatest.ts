import { useState } from 'react';
import { useIsMounted } from '#/core/hooks/useIsMounted';

function createLatest(isMounted: () => boolean) {
  let newest = 0;
  return {
    /** Makes all earlier work outdated. The returned test is true until the next `begin`, a `cancel` or the unmount. */
    begin() {
      const mine = ++newest;
      return () => mine === newest && isMounted();
    },
    cancel() {
      newest++;
    },
  };
}

/**
 * Lets only the latest request of one kind take effect.
 *
 *     const isCurrent = latest.begin();
 *     const servers = await call(...);
 *     if (!isCurrent()) return;
 */
export function useLatest() {
  const isMounted = useIsMounted();
  const [latest] = useState(() => createLatest(isMounted));
  return latest;
}
