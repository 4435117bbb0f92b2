import { type ReactNode, useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

/** They differ only while a newer root waits for the app to end in the former. */
const roots = createStore<{ newest?: object; running?: object }>({}, { outlivesUser: true });

/**
 * Android can start the app's root anew long before it lets the former one go. The newest has the app. But the
 * connections, the navigator and all else that lives outside the components know of one root only, so the app ends in
 * the former first.
 */
export function OneRoot({ children }: { children: ReactNode }) {
  const [root] = useState(() => ({}));
  const { newest = root, running = root } = useStore(roots);
  const isItsTurn = newest === root && running === root;

  useEffect(() => roots.set({ ...roots.get(), newest: root }), [root]);

  useEffect(() => {
    if (!isItsTurn) return;
    roots.set({ ...roots.get(), running: root });
    return () => roots.set({ ...roots.get(), running: undefined });
  }, [isItsTurn, root]);

  return isItsTurn ? children : null;
}
