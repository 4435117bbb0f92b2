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

interface Debt {
  load: Extra;
  /** Missing while it is on its way. */
  failure?: 'unheard' | 'refused';
}

/** Whether an extra need not be asked for again. */
export const hasCome = (answer: Awaited<ReturnType<Extra>>) =>
  typeof answer === 'boolean' ? answer : answer.ok;

/**
 * For what adds to a screen that can do without it. Gives the function that runs such a load, and again at the next chance
 * if it has failed. Of those with one name, only the last counts.
 */
export function useExtras() {
  const [owed] = useState(() => new Map<unknown, Debt>());
  const [isWaiting, setWaiting] = useState(false);

  async function run(load: Extra, name: unknown = load, options?: CallOptions) {
    const debt: Debt = { load };
    owed.set(name, debt);
    const answer = await load(options);
    if (!hasCome(answer))
      debt.failure = typeof answer === 'boolean' || isUnheard(answer) ? 'unheard' : 'refused';
    else if (owed.get(name) === debt) owed.delete(name);
    setWaiting([...owed.values()].some(({ failure }) => failure === 'unheard'));
    return hasCome(answer);
  }

  const failed = () => [...owed].filter(([, { failure }]) => failure);

  async function retry(options?: CallOptions) {
    const due = failed().filter(([, { failure }]) => failure === 'unheard' || !options?.isSilent);
    await Promise.all(due.map(([name, { load }]) => run(load, name, { ...options, quiet: true })));
  }
  useNextChance(() => failed().length > 0, retry, isWaiting);
  return useStableCallback((load: Extra, name?: string) => run(load, name));
}
