import type { AppStateStatus } from 'react-native';
import { openRoutes } from '#/core/navigation/navigate';

/** Whether a request may do so now. */
let isAllowed = true;
/** That ends as the app comes back to the front. */
let isForNow = false;
let openKeys: string[] = [];

function set(allowed: boolean) {
  isAllowed = allowed;
  isForNow = false;
}

/**
 * Requests send a visitor to log in, and a user without a real name to give it. They may once a screen has opened, and
 * after each press. What loads as a screen comes back may not: whoever has given up a login would be sent there again,
 * without end.
 */
export const detours = {
  areAllowed: () => isAllowed,
  allow: () => set(true),
  forbid: () => set(false),
  /**
   * Coming back asks for nothing, but a link or a notification can open a screen before the app is in front. What
   * takes the app from the front may be no more than a question of the system's, over a screen that is still loading.
   */
  noteApp(state: AppStateStatus) {
    if (state !== 'active') isForNow = true;
    else if (isForNow) set(false);
  },
  /** Runs after every change of the stack. */
  noteScreens() {
    const keys = openRoutes().map(({ key }) => key);
    const top = keys.at(-1);
    if (top && top !== openKeys.at(-1)) set(!openKeys.includes(top));
    openKeys = keys;
  },
};
