import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '#/core/platform/keyboard';

/** The space that a bar at the bottom leaves free for the system's own bar. 0 while the keyboard is open. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardHeight() > 0 ? 0 : bottom;
}

/**
 * How much of the window's bottom the keyboard or the system's bar covers. For a view that doesn't move up for them.
 */
export function useCoveredFoot() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // Android reports the keyboard's height without the bar below it.
  return Platform.OS === 'android' ? keyboard + bottom : Math.max(keyboard, bottom);
}
