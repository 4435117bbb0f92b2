/** Calls the listener with every uncaught error, before the browser handles it as usual. */
export function onUncaughtError(listener: (error: unknown) => void) {
  window.addEventListener('error', ({ error, message }) => listener(error ?? message));
}
