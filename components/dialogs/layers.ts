import { useSyncExternalStore } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

/** The places of the layers that stand over the screens, lowest first. */
const open = createStore<readonly number[]>([], { outlivesUser: true });

let taken = 0;

/** The place above all layers there are. Take it as the layer is first drawn: one that lies inside it comes after it. */
export const takePlace = () => ++taken;

/** Adds a layer at its place, and returns the function that takes it away. */
export function addLayer(place: number) {
  open.set([...open.get(), place].sort((a, b) => a - b));
  return () => open.set(open.get().filter((each) => each !== place));
}

export const useTopLayer = () => useSyncExternalStore(open.subscribe, () => open.get().at(-1));

const raises = createStore(0, { outlivesUser: true });

/** Lays whatever stands over the screens anew. For iOS, which puts a modal route on top of it. */
export const raiseLayers = () => raises.set(raises.get() + 1);

/** Changes each time. */
export const useRaises = () => useStore(raises);
