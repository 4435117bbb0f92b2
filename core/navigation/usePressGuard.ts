import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { detours } from '#/core/navigation/detours';

/**
 * Returns a function that tells whether to act on a press. Call it on each press. A screen can still be pressed for a
 * moment after another has opened over it, and the second half of a double tap lands there. Always true outside any
 * screen.
 */
export function usePressGuard() {
  const navigation = use(NavigationContext);
  return () => {
    const isInFront = navigation?.isFocused() !== false;
    if (isInFront) detours.allow();
    return isInFront;
  };
}
