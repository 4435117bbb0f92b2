import { useEffect, useRef, useSyncExternalStore } from 'react';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { appState } from '#/core/platform/appState';
import { device } from '#/core/platform/device';

const isInFront = () => device.os !== 'android' || appState.current() === 'active';

/** Calls back when a mounted screen gains the focus and, on Android, when the app returns to it. */
export function useOnReturn(callback: () => unknown) {
  const isFocused = useScreenFocused();
  const isShown = useSyncExternalStore(appState.onChange, isInFront) && isFocused;
  const wasShown = useRef(isShown);
  const onReturn = useStableCallback(callback);

  useEffect(() => {
    if (isShown && !wasShown.current) onReturn();
    wasShown.current = isShown;
  }, [isShown, onReturn]);
}
