import { useEffect, useRef, useSyncExternalStore } from 'react';
import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { appState } from '#/core/platform/appState';

const isAppActive = () => appState.current() === 'active';

/**
 * Calls `callback` when the surrounding screen comes to the front again. Tells it whether the screen or the whole app
 * had been away. Accepting the privacy terms counts as a return of the app, since some iPhones let no request out
 * before that.
 */
export function useOnFront(callback: (returned: 'screen' | 'app') => unknown) {
  const isFocused = useScreenFocused();
  const isActive = useSyncExternalStore(appState.onChange, isAppActive);
  const away = useRef<'screen' | 'app'>(undefined);
  const onFront = useStableCallback(callback);

  useEffect(() => {
    if (!isFocused) away.current = 'screen';
    else if (!isActive) away.current ??= 'app';
    else if (away.current) {
      const returned = away.current;
      away.current = undefined;
      onFront(returned);
    }
  }, [isFocused, isActive, onFront]);

  useAppEvent(UserFirstAgreeKey, () => isFocused && onFront('app'));
}
