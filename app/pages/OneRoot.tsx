import { type ReactNode, useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

const roots = createStore<readonly object[]>([], { outlivesUser: true });

/**
 * Android can start the app's root anew before it lets the former one go. The newer waits for that: the connections,
 * the navigator and all else that lives outside the components know of one root only.
 */
export function OneRoot({ children }: { children: ReactNode }) {
  const [root] = useState(() => ({}));
  const [oldest = root] = useStore(roots);

  useEffect(() => {
    roots.set([...roots.get(), root]);
    return () => roots.set(roots.get().filter((each) => each !== root));
  }, [root]);

  return oldest === root ? children : null;
}
