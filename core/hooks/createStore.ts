import { useSyncExternalStore } from 'react';
import { lastUser, onUserReplaced } from '#/core/session/owner';

interface Store<State> {
  get(): State;
  set(state: State): void;
  subscribe(listener: () => void): () => void;
}

interface StoreOptions {
  /** Belongs to the installation, so it is kept when another user logs in. */
  outlivesUser?: boolean;
  /** Only logged-in users have this value. If it is set after a logout, it still belongs to the last user. */
  needsLogin?: boolean;
}

/**
 * One value that outlives the screens that use it. When another user logs in, it returns to `initial`, unless
 * `outlivesUser`. It belongs to the user who first set it, since later values may still contain that user's data.
 */
export function createStore<State>(
  initial: State,
  { outlivesUser, needsLogin }: StoreOptions = {},
): Store<State> {
  let state = initial;
  let unsubscribe: (() => void) | undefined;
  const listeners = new Set<() => void>();
  const store: Store<State> = {
    get: () => state,
    set(next) {
      state = next;
      if (next === initial) {
        unsubscribe?.();
        unsubscribe = undefined;
      } else if (!outlivesUser) {
        unsubscribe ??= onUserReplaced(() => store.set(initial), needsLogin ? lastUser() : undefined);
      }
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
