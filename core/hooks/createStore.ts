import { useSyncExternalStore } from 'react';
import { onOwnerGone } from '#/core/session/owner';

interface Store<State> {
  get(): State;
  set(state: State): void;
  subscribe(listener: () => void): () => void;
}

/**
 * One value that outlives the screens that set and show it. It goes back to `initial` when the user who first set it
 * gives way to another, unless it is the installation's own.
 */
export function createStore<State>(initial: State, { outlivesUser = false } = {}): Store<State> {
  let state = initial;
  let disown = () => {};
  const listeners = new Set<() => void>();
  const store: Store<State> = {
    get: () => state,
    set(next) {
      // What is added once its user has logged out, as by a late answer, is no reason to hand it to the next one.
      if (next === initial) disown();
      else if (state === initial && !outlivesUser) disown = onOwnerGone(() => store.set(initial));
      state = next;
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
