import type { LoginResult } from '#/core/api/login/login';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { LoginTool } from '#/core/session/LoginTool';
import { markSession } from '#/core/session/tokens';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Call after every accepted login. Stores the session and announces the login, which closes the login screens. Returns
 * whether there was a session to store.
 */
export async function completeLogin(result: LoginResult | null) {
  const isOvertaken = markSession();
  const isKept =
    result?.RefreshToken && (await LoginTool.saveTokenAndRefreshToken(result.Token, result.RefreshToken));
  ToastUtil.hideAllTips();
  if (!isKept) {
    if (!(await isOvertaken())) ToastUtil.showText('登录失败，请稍后重试');
    return false;
  }
  appEvents.emit(UserLoginSuccessNoti, result.RefreshToken);
  return true;
}
