import type { AppStateStatus } from 'react-native';
import { openRoutes } from '#/core/navigation/navigate';

/** Whether a request may open the login or the real-name screen now. */
let isAllowed = true;
/** Whether detours will be forbidden as soon as the app comes back to the front. */
let willEndOnReturn = false;
let openKeys: string[] = [];

function set(allowed: boolean) {
  isAllowed = allowed;
  willEndOnReturn = false;
}

/**
 * Detours are the screens that requests open by themselves: the login for a visitor, and the real-name screen for a
 * user without a verified name. They are allowed once a screen has opened, and after each press. They are not allowed
 * when a screen comes back and loads again, since a user who has given up the login would be sent there forever.
 */
export const detours = {
  areAllowed: () => isAllowed,
  allow: () => set(true),
  forbid: () => set(false),
  /**
   * Forbids detours when the app comes back, unless a link or a notification has opened a screen meanwhile. Doesn't
   * forbid them as soon as the app leaves the front. That may only be a system dialog over a screen that is still
   * loading.
   */
  recordAppState(state: AppStateStatus) {
    if (state !== 'active') willEndOnReturn = true;
    else if (willEndOnReturn) set(false);
  },
  /** Runs after every change of the stack. */
  recordScreens() {
    const keys = openRoutes().map(({ key }) => key);
    const top = keys.at(-1);
    if (top && top !== openKeys.at(-1)) set(!openKeys.includes(top));
    openKeys = keys;
  },
};
