import type { LoginResult } from '#/core/api/login/login';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { popToTop } from '#/core/navigation/navigate';
import { OneKeyLoginHelper } from '#/core/navigation/OneKeyLoginHelper';
import { LoginTool } from '#/core/session/LoginTool';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * What follows every accepted login. It leaves first and announces last, so that a screen which a
 * listener opens is not closed again, and finds the new tokens. Tells whether there was a session to keep.
 */
export async function completeLogin(result: LoginResult | null, leave?: () => void) {
  ToastUtil.hideAllTips();
  if (!result?.RefreshToken) {
    ToastUtil.showText('登录失败，请稍后重试');
    return false;
  }
  const saving = LoginTool.saveTokenAndRefreshToken(result.Token, result.RefreshToken);
  leave?.();
  await saving;
  appEvents.emit(UserLoginSuccessNoti, result.RefreshToken);
  return true;
}

/** The way out of a road that may have begun on the carrier's page. */
export function leaveLoginRoad() {
  OneKeyLoginHelper.closePageSoon();
  popToTop();
}
