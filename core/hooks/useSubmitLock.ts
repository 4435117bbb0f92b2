import { useState } from 'react';
import { markFront } from '#/core/navigation/navigate';

/**
 * Whether the screen on which the user has pressed is still in front. Call it after each `await`. False if that screen
 * has been left, replaced or covered: by the user's next step, or by a login or check that the press itself has opened.
 *
 * Check it before you open, close or toast something for that screen. Don't check it before you store, announce or
 * reload what an action has changed. A change of user needs no check, since `call` never settles then.
 */
export type IsStillThere = () => boolean;

export type Work = (isStillThere: IsStillThere) => unknown;

function createLock(onChange: (busy: boolean) => void) {
  // Two presses can arrive before the next render, so the state alone would let both through.
  let held = false;
  return async (work: Work) => {
    if (held) return;
    held = true;
    onChange(true);
    try {
      await work(markFront());
    } finally {
      held = false;
      onChange(false);
    }
  };
}

/** A new function each time: a child that is handed the same one again would not see `busy` change. */
const withBusy = <Args extends unknown[]>(submit: (...args: Args) => Promise<void>, busy: boolean) =>
  Object.assign((...args: Args) => submit(...args), { busy });

/**
 * For every press handler that awaits something. Ignores further presses until the action has ended, even if it fails.
 * The action gets an `isStillThere` before the arguments of the call. `submit.busy` is for the button's spinner.
 * Controls that must exclude each other share one lock:
 *
 *     const exclusively = useSubmitLock((isStillThere, work: Work) => work(isStillThere));
 */
export function useSubmitLock<Args extends unknown[]>(
  action: (isStillThere: IsStillThere, ...args: Args) => unknown,
) {
  const [busy, setBusy] = useState(false);
  const [withLock] = useState(() => createLock(setBusy));
  return withBusy((...args: Args) => withLock((isStillThere) => action(isStillThere, ...args)), busy);
}
