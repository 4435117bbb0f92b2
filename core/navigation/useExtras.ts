import { useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';

/** Resolves with whether it was answered. Its calls take the options, so that a refusal is shown only once. */
export type Extra = (options?: CallOptions) => Promise<boolean>;

/**
 * For what adds to a screen that can do without it. Gives the function that runs such a load, and again at the next chance
 * if it has failed. Of those with one name, only the last counts.
 */
export function useExtras() {
  const [owed] = useState(() => new Map<unknown, Extra>());

  async function run(load: Extra, name: unknown = load, options?: CallOptions) {
    owed.delete(name);
    const isAnswered = await load(options);
    if (!isAnswered) owed.set(name, load);
    return isAnswered;
  }

  useNextChance(
    () => owed.size > 0,
    () => Promise.all([...owed].map(([name, load]) => run(load, name, { quiet: true }))),
  );
  return useStableCallback((load: Extra, name?: string) => run(load, name));
}
