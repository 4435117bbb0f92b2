/** Calls the listener with every uncaught error, before the runtime handles it as usual. */
export function onUncaughtError(listener: (error: unknown) => void) {
  const usualHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    usualHandler(error, isFatal);
  });
}
