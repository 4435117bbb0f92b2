import { replaceScreen, returnTo } from '#/core/navigation/navigate';

/** Ends a road that began at the login, or has the login in its place. `key` is the screen's own. */
export const backToLogin = (key: string) => returnTo('Login') || replaceScreen(key, 'Login');
