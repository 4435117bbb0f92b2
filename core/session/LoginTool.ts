import { sessionApi } from '#/core/api/login/session';
import { serviceAt } from '#/core/constants/services';
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { transportFailure } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { identify } from './identify';
import { forOwner } from './owner';
import { renewalSettled, renewChildToken } from './renewal';
import { makeRoomFor } from './takeOver';
import {
  beginSession,
  createPendingSession,
  currentSession,
  endSession,
  getDomainToken,
  getRefreshToken,
  markSession,
} from './tokens';

/** Every operation on the session's tokens. None of them rejects, and all of them settle. */
export const LoginTool = {
  getDomainToken,
  getRefreshToken,

  /**
   * Begins the session of a login. Should it be another user's than the last, nothing of the former one is left when
   * this resolves. The caller then announces the login; not after `false`, when the service knows no such session or
   * the user has logged in otherwise meanwhile.
   */
  async saveTokenAndRefreshToken(token: string, refreshToken: string): Promise<boolean> {
    const login = createPendingSession({ [TokenKey]: token ?? '', [RefreshTokenKey]: refreshToken ?? '' });
    const isOvertaken = markSession();
    const user = await identify(login);
    if (!login.isCurrent() || (await isOvertaken())) return false;
    await makeRoomFor(user);
    await beginSession(user, login.tokens);
    return true;
  },

  /** Removes every token; the trusted-device ids stay. The caller announces the sign-out. */
  logoutAccount: endSession,

  /**
   * Gets a child token ahead of use, for a service given by name ('goods'), host or address.
   * Resolves with whether it was stored; only then has `done` run. Of a missing answer the user hears only by the `options`
   * of whoever cannot do without it.
   */
  async asyncGetChildToken(
    address: string,
    done?: (registration: unknown) => void,
    options: CallOptions = { isSilent: true },
  ): Promise<boolean> {
    const service = serviceAt(address);
    if (!service) return false;
    const renewal = await forOwner(renewChildToken(currentSession(), service));
    if (renewal.ok) done?.(renewal.data);
    else if (renewal.kind === 'refusal') ToastUtil.hideLoading();
    else if (renewal.kind === 'transport' && !options.isSilent) transportFailure();
    return renewal.ok;
  },

  /**
   * For what no refusal would bring a child token: services that answer visitors too, and pictures. Tells whether the
   * service will know the user, if there is one.
   */
  async ensureChildToken(address: string, options: CallOptions = {}): Promise<boolean> {
    const hasNone = (await getDomainToken(address)) === 'Bearer null';
    const isOwed = hasNone && Boolean(await getRefreshToken());
    return !isOwed || LoginTool.asyncGetChildToken(address, undefined, options);
  },

  /**
   * Whether the login service still accepts the session. `undefined` means that it could not be asked: the
   * user has been told, and must not be sent to log in.
   */
  async checkLogin(options?: CallOptions): Promise<boolean | undefined> {
    const RefreshToken = await getRefreshToken();
    if (!RefreshToken) return false;
    const answer = await call(sessionApi.isLoginByRefreshToken, { RefreshToken }, options);
    if (!answer.ok) return undefined;
    if (answer.data?.IsLogin) return true;
    // A renewal may have used up the token while the question was on its way.
    await renewalSettled();
    return (await getRefreshToken()) === RefreshToken ? false : LoginTool.checkLogin(options);
  },
};
