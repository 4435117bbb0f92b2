/*
 * Sends the reset through the SDK only if platform, version and consent all allow it, asking for
 * consent last; otherwise it does nothing.
 */
import { device } from '#/core/platform/device';
import { isInstalledAtLeast } from '#/core/platform/installation';
import { sdk } from '#/core/platform/sdk/sdk';
import { hasConsented } from '#/core/session/consent';

/** Resets the count on Android's app icon. */
export async function clearBadge() {
  if (device.os === 'android' && isInstalledAtLeast('4.0.4') && (await hasConsented()))
    sdk.badge.initCleanPushNum();
}
