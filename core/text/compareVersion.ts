const partsOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10));

/** Returns 1 if `a` is the later version, -1 if `b` is, and 0 if neither is. Returns false if either is not a text. */
export function compareVersion(a: unknown, b: unknown): 1 | 0 | -1 | false {
  if (typeof a !== 'string' || typeof b !== 'string') return false;
  const left = partsOf(a);
  const right = partsOf(b);
  // A part that is missing or no number loses to any number, so 4.0 is lower than 4.0.0.
  const rank = (part = Number.NaN) => (Number.isNaN(part) ? Number.NEGATIVE_INFINITY : part);
  for (let index = 0; index < Math.max(left.length, right.length); index++) {
    if (rank(left[index]) > rank(right[index])) return 1;
    if (rank(left[index]) < rank(right[index])) return -1;
  }
  return 0;
}
