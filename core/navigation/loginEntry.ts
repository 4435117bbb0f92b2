import { UserCancelLoginNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { detours } from '#/core/navigation/detours';
import { closeScreen, navigateTo, openRoutes } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';

/**
 * The screens that a login can pass through. The screens of the password recovery are left out, since they lie above
 * "Login".
 */
const LOGIN_ROUTES: string[] = [
  'Login',
  'OneKeyLogin',
  'CodeLoginInputCode',
  'LoginVerifyChooseWay',
  'LoginVerifySecondStep',
  'SetLoginPassword',
  'ThirdLoginBindPhone',
] satisfies ScreenName[];

const loginScreens = () => openRoutes().filter(({ name }) => LOGIN_ROUTES.includes(name));

export const CommonRouteUtil = {
  goLoginView: (isAutonomously: boolean) => OneKeyLoginHelper.oneKeyLogin(false, isAutonomously),
};

export function goToLogin(params?: RootStackParams['Login']) {
  if (device.os === 'android') void CommonRouteUtil.goLoginView(false);
  else navigateTo('Login', params);
}

const isLoginUnderWay = () => OneKeyLoginHelper.isOpeningOrShowing() || loginScreens().length > 0;

/**
 * Call when a request finds no session. Opens one login for all such requests, and none during a login. A user whose
 * session has just ended is always sent to log in.
 */
export function ensureLoginEntry(why?: 'sessionEnded') {
  if (why) detours.allow();
  if (detours.areAllowed() && !isLoginUnderWay()) goToLogin();
}

let wasShowing = false;
let hasSucceeded = false;

/** Call after every login. */
export function closeLoginScreens() {
  OneKeyLoginHelper.finishAuthActivity();
  const open = loginScreens();
  hasSucceeded = open.length > 0;
  // The carrier's page is not on the stack, so `checkLoginScreens` won't allow detours for it.
  if (!hasSucceeded) detours.allow();
  for (const { key } of open) closeScreen(key);
}

/**
 * Runs after every change of the stack. If the login screens close without a login, the user has given up the login.
 */
export function checkLoginScreens() {
  const isShowing = loginScreens().length > 0;
  const hasClosed = wasShowing && !isShowing;
  wasShowing = isShowing;
  if (!hasClosed) return;
  // The screen behind now belongs to a logged-in user, who may be asked for their real name.
  if (hasSucceeded) detours.allow();
  else cancelUnlessUnderWay();
  hasSucceeded = false;
}

/** Cancels what was to follow the login, unless the user has only switched to another way to log in. */
export function cancelUnlessUnderWay() {
  if (!isLoginUnderWay()) appEvents.emit(UserCancelLoginNoti);
}
