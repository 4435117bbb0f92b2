import { useState } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';
import { isUnheard, type Outcome } from '#/core/request/outcome';

/**
 * Resolves with its answer, or with whether there is no more to ask. Its calls take the options, so that a refusal is shown only
 * once, and what nobody has asked for says nothing.
 */
export type Extra = (options?: CallOptions) => Promise<Outcome<unknown> | boolean>;

/** Whether an extra need not be asked for again. */
export const hasCome = (answer: Awaited<ReturnType<Extra>>) =>
  typeof answer === 'boolean' ? answer : answer.ok;

/**
 * For what adds to a screen that can do without it. Gives the function that runs such a load, and again at the next chance
 * if it has failed. Of those with one name, only the last counts.
 */
export function useExtras() {
  const [owed] = useState(() => new Map<unknown, { load: Extra; isRefused: boolean }>());
  const [isWaiting, setWaiting] = useState(false);

  async function run(load: Extra, name: unknown = load, options?: CallOptions) {
    owed.delete(name);
    const answer = await load(options);
    const isRefused = typeof answer !== 'boolean' && !isUnheard(answer);
    if (!hasCome(answer)) owed.set(name, { load, isRefused });
    setWaiting([...owed.values()].some((each) => !each.isRefused));
    return hasCome(answer);
  }

  async function retry(options?: CallOptions) {
    const due = [...owed].filter(([, { isRefused }]) => !options || !isRefused);
    await Promise.all(due.map(([name, { load }]) => run(load, name, { ...options, quiet: true })));
  }
  useNextChance(() => owed.size > 0, retry, isWaiting);
  return useStableCallback((load: Extra, name?: string) => run(load, name));
}
