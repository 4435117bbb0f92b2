/**
 * Treats Escape and the browser's back as the back key. Routes never enter the history, since their parameters carry
 * secrets. Instead, one blank entry lies on top of the history while there is something to go back from. The browser's
 * back removes that entry, which counts as a press. Then the entry is added again.
 */
const GUARD = 'velmora-back-guard';

const listeners: (() => boolean)[] = [];
let fallback: (() => void) | undefined;
let isDroppingGuard = false;

function press() {
  const used = [...listeners].reverse().some((listener) => listener());
  if (!used) fallback?.();
}

function syncGuard() {
  if (isDroppingGuard) return;
  const wanted = listeners.length > 0 || fallback !== undefined;
  const laid = history.state === GUARD;
  if (wanted && !laid) history.pushState(GUARD, '');
  if (laid && !wanted) {
    isDroppingGuard = true;
    history.back();
  }
}

// Deferred, so that one dialog giving way to another leaves the history alone.
const syncGuardSoon = () => setTimeout(syncGuard);

// A reload keeps the entry's state, but not the screens that it stood for.
if (history.state === GUARD) history.replaceState(null, '');

window.addEventListener('popstate', () => {
  if (!isDroppingGuard && history.state !== GUARD) press();
  isDroppingGuard = false;
  syncGuardSoon();
});

window.addEventListener(
  'keydown',
  (event) => {
    // Escape also cancels an input method's composition, which is not a wish to leave.
    if (event.key === 'Escape' && !event.repeat && !event.isComposing) press();
  },
  // Text inputs stop their key events from bubbling.
  { capture: true },
);

/** The newest listener is asked first; one that answers true has used the press. */
export function listenToBackKey(listener: () => boolean): () => void {
  listeners.push(listener);
  syncGuardSoon();
  return () => {
    const index = listeners.indexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
    syncGuardSoon();
  };
}

/** Sets what happens to the presses that no listener uses; `undefined` while there is no way back. */
export function setBackKeyFallback(goBack: (() => void) | undefined) {
  fallback = goBack;
  syncGuardSoon();
}
