import { useSyncExternalStore } from 'react';
import { onOwnerGone } from '#/core/session/owner';

interface Store<State> {
  get(): State;
  set(state: State): void;
  subscribe(listener: () => void): () => void;
}

/**
 * One value that outlives the screens that set and show it. It goes back to `initial` when the user who set it first gives
 * way to another, unless it is the installation's own: whatever is added after their session has ended may still hold it.
 */
export function createStore<State>(initial: State, { outlivesUser = false } = {}): Store<State> {
  let state = initial;
  let disown: (() => void) | undefined;
  const listeners = new Set<() => void>();
  const store: Store<State> = {
    get: () => state,
    set(next) {
      state = next;
      if (next === initial) {
        disown?.();
        disown = undefined;
      } else if (!outlivesUser) disown ??= onOwnerGone(() => store.set(initial));
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  return store;
}

export const useStore = <State>(store: Store<State>) => useSyncExternalStore(store.subscribe, store.get);
