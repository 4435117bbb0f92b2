import { replaceScreen, returnTo } from '#/core/navigation/navigate';

/** Returns to the open login screen. If that is impossible, replaces the screen `key` with a new login screen. */
export const backToLogin = (key: string) => returnTo('Login') || replaceScreen(key, 'Login');
