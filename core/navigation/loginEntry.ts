import { UserCancelLoginNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { detours } from '#/core/navigation/detours';
import { closeScreen, navigateTo, openRoutes } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';

/** The screens that a login can pass through. Those of a recovery lie on top of "Login". */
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
 * For calls that find no session: several at once open one login, and none disturbs a login under way. Whoever has just
 * been logged out is told so in any case.
 */
export function ensureLoginEntry(why?: 'sessionEnded') {
  if (why) detours.allow();
  if (detours.areAllowed() && !isLoginUnderWay()) goToLogin();
}

let wasShowing = false;
let hasSucceeded = false;

/** The user has logged in, in whatever way. */
export function closeLoginScreens() {
  OneKeyLoginHelper.finishAuthActivity();
  const open = loginScreens();
  hasSucceeded = open.length > 0;
  // The carrier's page is no screen whose closing could allow it.
  if (!hasSucceeded) detours.allow();
  for (const { key } of open) closeScreen(key);
}

/** Runs after every change of the stack: login screens that close in any other way have been given up. */
export function noteLoginScreens() {
  const isShowing = loginScreens().length > 0;
  const hasClosed = wasShowing && !isShowing;
  wasShowing = isShowing;
  if (!hasClosed) return;
  // The screen behind it comes back to somebody else, whose real name may be asked for.
  if (hasSucceeded) detours.allow();
  else cancelUnlessUnderWay();
  hasSucceeded = false;
}

/** Whatever was to follow a login is off, unless the user has only changed over to another way in. */
export function cancelUnlessUnderWay() {
  if (!isLoginUnderWay()) appEvents.emit(UserCancelLoginNoti);
}
