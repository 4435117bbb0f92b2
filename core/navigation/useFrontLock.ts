import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';

/**
 * The submit lock of a press that orders something and then opens another screen. A plain lock opens as that screen
 * is pushed, while the button is still within reach; this one stays shut for as long as its own screen is covered.
 */
export function useFrontLock<Args extends unknown[]>(action: (...args: Args) => unknown) {
  const navigation = use(NavigationContext);
  return useSubmitLock((...args: Args) => navigation?.isFocused() !== false && action(...args));
}
