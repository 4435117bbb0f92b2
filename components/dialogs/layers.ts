import { useSyncExternalStore } from 'react';
import { createStore, useStore } from '#/core/hooks/createStore';

/** The places of the layers that stand over the screens, lowest first. */
const open = createStore<readonly number[]>([], { outlivesUser: true });

let taken = 0;

/** Returns a place above all layers. Call it when a layer is first drawn, so that inner layers get a higher place. */
export const takePlace = () => ++taken;

/** Adds a layer at its place, and returns the function that takes it away. */
export function addLayer(place: number) {
  open.set([...open.get(), place].sort((a, b) => a - b));
  return () => open.set(open.get().filter((each) => each !== place));
}

export const useTopLayer = () => useSyncExternalStore(open.subscribe, () => open.get().at(-1));

const raises = createStore(0, { outlivesUser: true });

/** Puts all layers on top again. For iOS, which opens a modal route above them. */
export const raiseLayers = () => raises.set(raises.get() + 1);

/** Changes with each `raiseLayers`. */
export const useRaises = () => useStore(raises);
