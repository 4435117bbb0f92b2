/** Hears of every error that nothing caught, before the browser deals with it as usual. */
export function onUncaughtError(listener: (error: unknown) => void) {
  window.addEventListener('error', ({ error, message }) => listener(error ?? message));
}
