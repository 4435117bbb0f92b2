import { isRouteOpen, navigateTo } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import type { RootStackParams, ScreenName } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';

/** "Login", and the screens on which a one-key or third-party login goes on without it. */
const LOGIN_ROUTES: ScreenName[] = [
  'Login',
  'OneKeyLogin',
  'LoginVerifyChooseWay',
  'SetLoginPassword',
  'ThirdLoginBindPhone',
];

export const CommonRouteUtil = {
  goLoginView: (isAutonomously: boolean) => OneKeyLoginHelper.oneKeyLogin(false, isAutonomously),
};

export function goToLogin(params?: RootStackParams['Login']) {
  if (device.os === 'android') void CommonRouteUtil.goLoginView(false);
  else navigateTo('Login', params);
}

/** For calls that find no session: several at once open one login, and none disturbs a login under way. */
export function ensureLoginEntry() {
  const isUnderWay = OneKeyLoginHelper.isOpeningOrShowing() || LOGIN_ROUTES.some((name) => isRouteOpen(name));
  if (!isUnderWay) goToLogin();
}
