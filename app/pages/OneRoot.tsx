import { type ReactNode, useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

interface Roots {
  /** The newest comes last. */
  open: readonly object[];
  /** That is another one only while the newest waits for the app to end in it. */
  running?: object;
}

const roots = createStore<Roots>({ open: [] }, { outlivesUser: true });

/**
 * Android can start the app's root anew long before it lets the former one go. The newest has the app. But the
 * connections, the navigator and all else that lives outside the components know of one root only, so the app ends in
 * the former first.
 */
export function OneRoot({ children }: { children: ReactNode }) {
  const [root] = useState(() => ({}));
  const { open, running = root } = useStore(roots);
  const isItsTurn = (open.at(-1) ?? root) === root && running === root;

  useEffect(() => {
    roots.set({ ...roots.get(), open: [...roots.get().open, root] });
    return () => roots.set({ ...roots.get(), open: roots.get().open.filter((each) => each !== root) });
  }, [root]);

  useEffect(() => {
    if (!isItsTurn) return;
    roots.set({ ...roots.get(), running: root });
    return () => roots.set({ ...roots.get(), running: undefined });
  }, [isItsTurn, root]);

  return isItsTurn ? children : null;
}
