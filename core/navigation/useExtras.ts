import { useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';

/** Resolves with whether it was answered. */
export type Extra = () => Promise<boolean>;

/**
 * For what adds to a screen that can do without it. Gives the function that runs such a load, and again at the next chance
 * if it has failed.
 */
export function useExtras() {
  const [owed] = useState(() => new Set<Extra>());

  const add = useStableCallback(async (load: Extra) => {
    owed.delete(load);
    if (!(await load())) owed.add(load);
  });

  useNextChance(
    () => owed.size > 0,
    () => Promise.all([...owed].map(add)),
  );
  return add;
}
