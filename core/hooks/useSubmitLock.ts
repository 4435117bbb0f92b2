import { useState } from 'react';
import { markFront } from '#/core/navigation/navigate';

/**
 * Whether the screen on which a press was made is in front, asked once the press has waited. It is not when the screen has
 * been left or replaced, and not while anything covers it: the user's own next step, or a login or check to which the
 * press itself has led. Ask before you open, close or toast something on that screen's behalf, and never before you note,
 * announce or load again what a deed has changed. Nobody goes on for another user, since `call` no longer answers then.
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
 * For every press that waits for something: drops each call while an earlier one is still open, and opens again however
 * that one ends. The action is handed an `isStillThere` before the arguments of the call. `submit.busy` is for the
 * button's spinner. Controls that must exclude each other share one lock:
 * `useSubmitLock((isStillThere, work: Work) => work(isStillThere))`.
 */
export function useSubmitLock<Args extends unknown[]>(
  action: (isStillThere: IsStillThere, ...args: Args) => unknown,
) {
  const [busy, setBusy] = useState(false);
  const [withLock] = useState(() => createLock(setBusy));
  return withBusy((...args: Args) => withLock((isStillThere) => action(isStillThere, ...args)), busy);
}
