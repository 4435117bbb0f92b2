import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

/**
 * Asked at a press. A screen stays within reach for a moment after another has been opened over it, and the second half
 * of a double tap lands there. Outside any screen it is always true.
 */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return () => navigation?.isFocused() !== false;
}
