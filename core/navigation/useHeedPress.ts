import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { detours } from '#/core/navigation/detours';

/**
 * Gives the function that takes each press, and tells whether to heed it. A screen stays within reach for a moment after
 * another has been opened over it, and the second half of a double tap lands there. Outside any screen it is always true.
 */
export function useHeedPress() {
  const navigation = use(NavigationContext);
  return () => {
    const isInFront = navigation?.isFocused() !== false;
    if (isInFront) detours.allow();
    return isInFront;
  };
}
