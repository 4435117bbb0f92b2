import { useState } from 'react';
import { isUnheard, mayBeDone, type Outcome } from '#/core/request/outcome';

/**
 * For a deed whose answer can be lost, when nobody knows whether it was done. Where a service can tell, `findDone` asks it
 * before the next attempt, and gives the answer that was lost, or nothing if the deed was not done. Elsewhere
 * `deed.mayBeDone` holds from then on: what a form began with may have been replaced, and a refusal probably means that the
 * proof has been used up. `deed.forget` takes the next answers at their word again.
 */
export function useDeed<Args extends unknown[], Answer extends Outcome<unknown> | undefined>(
  attempt: (...args: Args) => Promise<Answer>,
  findDone?: (...args: Args) => Promise<Answer | undefined>,
) {
  const [isInDoubt, setInDoubt] = useState(false);

  async function deed(...args: Args) {
    const found = isInDoubt ? await findDone?.(...args) : undefined;
    // A service that won't say must not stop the deed for good.
    const answer = found && (found.ok || isUnheard(found)) ? found : await attempt(...args);
    if (answer && mayBeDone(answer)) setInDoubt(true);
    // What has been done is no answer to the next attempt, which may be about the same thing again.
    else if (findDone && answer?.ok) setInDoubt(false);
    return answer;
  }
  return Object.assign(deed, { mayBeDone: isInDoubt, forget: () => setInDoubt(false) });
}
