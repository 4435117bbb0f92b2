import { useState } from 'react';
import { isUnheard, type Outcome } from '#/core/request/outcome';

/**
 * For a deed whose answer can be lost, when nobody knows whether it was done. From then on `deed.mayBeDone` holds: what a
 * form began with may have been replaced, and a refusal probably means that the proof has been used up. `deed.forget` takes
 * the next answers at their word again.
 */
export function useDeed<Args extends unknown[], Answer extends Outcome<unknown> | undefined>(
  attempt: (...args: Args) => Promise<Answer>,
) {
  const [mayBeDone, setMayBeDone] = useState(false);
  async function deed(...args: Args) {
    const answer = await attempt(...args);
    if (answer && isUnheard(answer)) setMayBeDone(true);
    return answer;
  }
  return Object.assign(deed, { mayBeDone, forget: () => setMayBeDone(false) });
}
