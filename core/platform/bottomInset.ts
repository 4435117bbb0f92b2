import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardHeight } from '#/core/platform/keyboard';

/** The room that a bar at the foot leaves for the system's own. None while it stands on the keyboard. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardHeight() > 0 ? 0 : bottom;
}
