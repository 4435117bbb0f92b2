import { useSyncExternalStore } from 'react';

/** The ids of the layers that stand over the screens, lowest first. */
let open: readonly string[] = [];
const listeners = new Set<() => void>();

function change(next: readonly string[]) {
  open = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Puts a layer on top, and returns the function that takes it away. */
export function addLayer(id: string) {
  change([...open, id]);
  return () => change(open.filter((each) => each !== id));
}

export const hasOpenLayer = () => open.length > 0;

export const useTopLayer = () => useSyncExternalStore(subscribe, () => open.at(-1));
