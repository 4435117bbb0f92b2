import { isFilled } from '#/core/validation/emptiness';

/** For a field that is left out of a request when it is empty. */
export const filled = <Value>(value: Value) => (isFilled(value) ? value : undefined);
