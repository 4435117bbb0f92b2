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

/**
 * Drops every call while an earlier one is still open, and opens again however that one ends.
 * `submit.busy` is for the button's spinner. Controls that must exclude each other share one lock:
 * `useSubmitLock((work: () => Promise<void>) => work())`.
 */
export function useSubmitLock<Args extends unknown[]>(action: (...args: Args) => unknown) {
  const [busy, setBusy] = useState(false);
  const [withLock] = useState(() => createLock(setBusy));
  return Object.assign((...args: Args) => withLock(() => action(...args)), { busy });
}
