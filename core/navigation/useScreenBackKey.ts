import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useBackKey } from '#/core/platform/backKey';

/**
 * Takes the back key while the surrounding screen is in front. It listens from the start, so that a dialog still comes
 * first after another screen has covered both for a while.
 */
export function useScreenBackKey(handler: () => unknown, enabled = true) {
  const isFocused = useScreenFocused();
  useBackKey(enabled, () => isFocused && handler());
}
