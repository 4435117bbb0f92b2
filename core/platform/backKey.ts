import { useLayoutEffect } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { listenToBackKey } from '#/core/platform/backKeySource';

/**
 * While `enabled`, takes the back key: Android's button, Escape and the browser's back. The handler
 * enabled last is asked first, so a dialog comes before its screen and a screen before the stack.
 * Return `false` to pass the press on. A screen takes the key through `useScreenBackKey`.
 */
export function useBackKey(enabled: boolean, handler: () => unknown) {
  const onPress = useStableCallback(() => handler() !== false);
  // Before the paint: a press on a dialog that has only just appeared must not reach the screen behind it.
  useLayoutEffect(() => (enabled ? listenToBackKey(onPress) : undefined), [enabled, onPress]);
}
