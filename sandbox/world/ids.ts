import { createHash } from 'node:crypto';

/**
 * Ids that are the same on every run. Each kind has its own counter, so new seeds don't change the ids of other kinds.
 */
export function createIds() {
  const counts = new Map<string, number>();

  /** 1, 2, 3... */
  function next(kind: string) {
    const count = (counts.get(kind) ?? 0) + 1;
    counts.set(kind, count);
    return count;
  }

  /** 32 hexadecimal digits. */
  const hex = (kind: string) =>
    createHash('md5')
      .update(`${kind}:${next(kind)}`)
      .digest('hex');

  const guid = (kind: string) => hex(kind).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

  return { next, hex, guid };
}

export type Ids = ReturnType<typeof createIds>;
