import { initSentry } from '#/app/session/crashClient';
import { StoredPushKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { clearBadge } from '#/core/platform/badge';
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { hasConsented } from '#/core/session/consent';

const KEEP_ALIVE_MS = 500;

/** What Android's native code needs from the script. Returns the functions that stop listening. */
export function serveAndroid() {
  if (device.os !== 'android') return [];
  let isKeptAlive = false;

  return [
    appState.onChange((state) => {
      void clearBadge();
      const isAway = state !== 'active';
      if (isAway === isKeptAlive) return;
      isKeptAlive = isAway;
      if (isAway) sdk.backgroundTimer.start(KEEP_ALIVE_MS);
      else sdk.backgroundTimer.stop();
    }),
    // Store the notification for the Home tab, which may not be mounted yet.
    sdk.on('pushEvent', ({ param = '' }) => {
      void storage.set(StoredPushKey, typeof param === 'string' ? param : JSON.stringify(param));
      appEvents.emit('NotificationStored');
    }),
  ];
}

/** Call when the navigation container is ready. */
export async function onReady() {
  const isAndroid = device.os === 'android';
  if (isAndroid && isInstalledAtLeast('4.0.4')) sdk.splash.hide();
  if (isAndroid && !isInstalledAtLeast('4.0.6')) return;
  if (await hasConsented()) initSentry();
}
