import { useEffect } from 'react';
import { device } from '#/core/platform/device';
import { nativeModule } from '#/core/platform/sdk/nativeModule';

/** Moves focused inputs above the keyboard on iOS. A build may lack it. */
const KeyboardManager = nativeModule('KeyboardManager');

let holders = 0;

/** Switches the keyboard manager off while `isOff`, for a view that avoids the keyboard by itself. */
export function useKeyboardManagerOff(isOff: boolean) {
  useEffect(() => {
    if (!isOff || device.os !== 'ios') return;
    holders += 1;
    KeyboardManager.send('disable')();
    return () => {
      holders -= 1;
      if (holders === 0) KeyboardManager.send('enable')();
    };
  }, [isOff]);
}
