import { useState } from 'react';
import { guardLoad } from '#/core/hooks/guardLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import type { CallOptions } from '#/core/request/FetchManager';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';

/**
 * An optional load. Resolves with its answer, or with a boolean: whether everything has loaded. Pass the options to
 * each `call`. Then a refusal is shown only once, and automatic retries show nothing.
 */
export type OptionalLoad = (options?: CallOptions) => Promise<Outcome<unknown> | boolean>;

interface PendingLoad {
  load: OptionalLoad;
  /** Unset while it is loading. */
  failure?: 'unanswered' | 'refused';
}

/** Whether an extra has loaded, so that it needs no retry. */
export const isLoadDone = (answer: Awaited<ReturnType<OptionalLoad>>) =>
  typeof answer === 'boolean' ? answer : answer.ok;

/**
 * For optional parts of a screen. Returns a function that runs such a load. If the load fails, repeats it at the next
 * chance. If several loads have one name, only the last counts.
 */
export function useOptionalLoads() {
  const [pending] = useState(() => new Map<unknown, PendingLoad>());
  const [isWaiting, setWaiting] = useState(false);

  async function run(load: OptionalLoad, name: unknown = load, options?: CallOptions) {
    const entry: PendingLoad = { load };
    pending.set(name, entry);
    const answer = await guardLoad(() => load(options));
    if (!isLoadDone(answer))
      entry.failure = typeof answer === 'boolean' || hasNoAnswer(answer) ? 'unanswered' : 'refused';
    else if (pending.get(name) === entry) pending.delete(name);
    setWaiting([...pending.values()].some(({ failure }) => failure === 'unanswered'));
    return isLoadDone(answer);
  }

  const failed = () => [...pending].filter(([, { failure }]) => failure);

  async function retry(options?: CallOptions) {
    const due = failed().filter(([, { failure }]) => failure === 'unanswered' || !options?.isSilent);
    await Promise.all(due.map(([name, { load }]) => run(load, name, { ...options, quiet: true })));
  }
  useAutoRetry(() => failed().length > 0, retry, isWaiting);
  return useStableCallback((load: OptionalLoad, name?: string) => run(load, name));
}
