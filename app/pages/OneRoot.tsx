import { type ReactNode, useEffect, useState } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

interface Roots {
  /** The mounted roots, newest last. */
  open: readonly object[];
  /** The root that renders the app. An older root stays here until it has unmounted the app. */
  running?: object;
}

const roots = createStore<Roots>({ open: [] }, { outlivesUser: true });

/**
 * Renders the app in the newest root only. Android can mount a new root long before it unmounts the old one. The
 * connections, the navigator and other code outside the components can serve only one root. So the old root unmounts
 * the app first.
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
