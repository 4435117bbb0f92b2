import { useSyncExternalStore } from 'react';
import { lastUser, onOwnerGone } from '#/core/session/owner';

interface Store<State> {
  get(): State;
  set(state: State): void;
  subscribe(listener: () => void): () => void;
}

interface StoreOptions {
  /** It is the installation's own. */
  outlivesUser?: boolean;
  /** Visitors have no such thing, so what is added after a session has ended is still its user's. */
  needsLogin?: boolean;
}

/**
 * One value that outlives the screens that set and show it. It goes back to `initial` when the user who set it first gives
 * way to another, unless it is the installation's own: whatever is added after their session has ended may still hold it.
 */
export function createStore<State>(
  initial: State,
  { outlivesUser, needsLogin }: StoreOptions = {},
): Store<State> {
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
      } else if (!outlivesUser) {
        disown ??= onOwnerGone(() => store.set(initial), needsLogin ? lastUser() : undefined);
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
