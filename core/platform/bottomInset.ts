import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '#/core/platform/keyboard';

/** The room that a bar at the foot leaves for the system's own. None while it stands on the keyboard. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardHeight() > 0 ? 0 : bottom;
}

/** How much of the window's foot lies under the keyboard or the system's bar, for a view that avoids neither. */
export function useCoveredFoot() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // Android reports the keyboard's height without the bar below it.
  return Platform.OS === 'android' ? keyboard + bottom : Math.max(keyboard, bottom);
}
