/** Hears of every error that nothing caught, before the runtime deals with it as usual. */
export function onUncaughtError(listener: (error: unknown) => void) {
  const usualHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    usualHandler(error, isFatal);
  });
}
