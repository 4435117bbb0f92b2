import { openRoutes } from '#/core/navigation/navigate';

/** Whether a request may do so now. */
let isAllowed = true;
let openKeys: string[] = [];

/**
 * Requests send a visitor to log in, and a user without a real name to give it. They may once a screen has opened, and
 * after each press. What loads as a screen comes back may not: whoever has given up a login would be sent there again,
 * without end.
 */
export const detours = {
  areAllowed: () => isAllowed,
  allow() {
    isAllowed = true;
  },
  forbid() {
    isAllowed = false;
  },
  /** Runs after every change of the stack. */
  noteScreens() {
    const keys = openRoutes().map(({ key }) => key);
    const top = keys.at(-1);
    if (top && top !== openKeys.at(-1)) isAllowed = !openKeys.includes(top);
    openKeys = keys;
  },
};
