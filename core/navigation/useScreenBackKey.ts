import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useBackKey } from '#/core/platform/backKey';

/**
 * Handles the back key while the surrounding screen is in front. Keeps listening while another screen covers it, so
 * that an open dialog still comes first afterwards.
 */
export function useScreenBackKey(handler: () => unknown, enabled = true) {
  const isFocused = useScreenFocused();
  useBackKey(enabled, () => isFocused && handler());
}
