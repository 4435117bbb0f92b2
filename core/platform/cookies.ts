/*
 * Writes and clears cookies through the native cookie manager, whose failures go to the crash
 * reporter instead of the caller.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';
import { crashReporter } from '#/core/platform/crashReporter';
import { reachable } from '#/core/platform/hosts';

const report = (error: unknown) => crashReporter.captureException(error);

/** The cookie store of the web views. Neither operation rejects. */
export const cookies = {
  async set(site: string, name: string, value: string) {
    const url = reachable(site);
    // The flag follows the address actually used, since a secure cookie would not be sent over
    // plain http.
    const cookie = { name, value, path: '/', secure: url.startsWith('https:') };
    await CookieManager.set(url, cookie, { iosCookieStore: 'webKit' }).catch(report);
  },
  async clearAll() {
    await CookieManager.clearAllStores().catch(report);
  },
};
