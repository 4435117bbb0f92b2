import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { listenToBackKey } from '#/core/platform/backKeySource';

/**
 * Handles the back key while `enabled`: Android's button, Escape and the browser's back. The handler that was enabled
 * last is asked first. So a dialog comes before its screen, and a screen before the stack. Return `false` to pass the
 * press on. For a screen's own handler, use `useScreenBackKey`.
 */
export function useBackKey(enabled: boolean, handler: () => unknown) {
  const onPress = useStableCallback(() => handler() !== false);
  // Listen before painting. A press on a dialog that has only just appeared must not reach the screen behind it.
  useLayoutEffect(() => (enabled ? listenToBackKey(onPress) : undefined), [enabled, onPress]);
}
