import { useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';

/** Resolves with whether it was answered. Its calls take the options, so that a refusal is shown only once. */
export type Extra = (options?: CallOptions) => Promise<boolean>;

/**
 * For what adds to a screen that can do without it. Gives the function that runs such a load, and again at the next chance
 * if it has failed.
 */
export function useExtras() {
  const [owed] = useState(() => new Set<Extra>());

  async function run(load: Extra, options?: CallOptions) {
    owed.delete(load);
    if (!(await load(options))) owed.add(load);
  }

  useNextChance(
    () => owed.size > 0,
    () => Promise.all([...owed].map((load) => run(load, { quiet: true }))),
  );
  return useStableCallback((load: Extra) => run(load));
}
