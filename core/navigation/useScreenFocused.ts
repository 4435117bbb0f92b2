import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the surrounding screen is the one on top. Outside any screen it is always true. */
export function useScreenFocused(): boolean {
  const navigation = use(NavigationContext);

  const subscribe = (onChange: () => void) => {
    const stopFocus = navigation?.addListener('focus', onChange);
    const stopBlur = navigation?.addListener('blur', onChange);
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  };

  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
