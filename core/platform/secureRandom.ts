import { getRandomValues } from 'expo-crypto';

export const randomUint32s = (count: number) => Array.from(getRandomValues(new Uint32Array(count)));

/** Phones have no `crypto`, and a library that misses it may settle for `Math.random`. */
export function provideGlobalRandom() {
  if (typeof globalThis.crypto?.getRandomValues === 'function') return;
  Object.assign(globalThis, { crypto: { ...globalThis.crypto, getRandomValues } });
}
