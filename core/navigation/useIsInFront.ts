import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

/**
 * Ask it after an `await`, before opening a screen on behalf of one that may have been left or covered. `markFront`
 * does the same outside a component; this one also allows for a login that came and went in between.
 */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return () => navigation?.isFocused() !== false;
}
