import { useState } from 'react';

function createLock(onChange: (busy: boolean) => void) {
  // Two presses can arrive before the next render, so the state alone would let both through.
  let held = false;
  return async (work: () => unknown) => {
    if (held) return;
    held = true;
    onChange(true);
    try {
      await work();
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
 * Drops every call while an earlier one is still open, and opens again however that one ends.
 * `submit.busy` is for the button's spinner. Controls that must exclude each other share one lock:
 * `useSubmitLock((work: () => Promise<void>) => work())`.
 */
export function useSubmitLock<Args extends unknown[]>(action: (...args: Args) => unknown) {
  const [busy, setBusy] = useState(false);
  const [withLock] = useState(() => createLock(setBusy));
  return withBusy((...args: Args) => withLock(() => action(...args)), busy);
}
