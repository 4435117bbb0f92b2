import { isFilled } from '#/core/validation/emptiness';

/** Returns `undefined` for an empty value, so that the request leaves the field out. */
export const filled = <Value>(value: Value) => (isFilled(value) ? value : undefined);
