import { randomFillSync } from 'node:crypto';

export { randomUUID } from 'node:crypto';

export const getRandomValues = (array: Uint8Array | Uint32Array) => randomFillSync(array);
export const getRandomBytes = (count: number) => randomFillSync(new Uint8Array(count));
