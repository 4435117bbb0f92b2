import { useSyncExternalStore } from 'react';
import { createStore } from '#/core/hooks/createStore';

/** The ids of the layers that stand over the screens, lowest first. */
const open = createStore<readonly string[]>([], { outlivesUser: true });

/** Puts a layer on top, and returns the function that takes it away. */
export function addLayer(id: string) {
  open.set([...open.get(), id]);
  return () => open.set(open.get().filter((each) => each !== id));
}

export const hasOpenLayer = () => open.get().length > 0;

export const useTopLayer = () => useSyncExternalStore(open.subscribe, () => open.get().at(-1));
