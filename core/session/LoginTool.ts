import { sessionApi } from '#/core/api/login/session';
import { serviceAt } from '#/core/constants/services';
import { RefreshTokenKey, TokenKey } from '#/core/constants/storageKeys';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { showFailure } from '#/core/request/failures';
import { createRefusal, type Outcome } from '#/core/request/outcome';
import { identify } from './identify';
import { forCurrentUser } from './owner';
import { renewalSettled, renewChildToken } from './renewal';
import { endOtherSession } from './takeOver';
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
   * Starts the session of a login. If the user is not the same as last time, all data of the last user is gone when
   * this resolves. The caller then announces the login, unless this returns `false`: the service does not know the
   * session, or the user has logged in another way meanwhile.
   */
  async saveTokenAndRefreshToken(token: string, refreshToken: string): Promise<boolean> {
    const login = createPendingSession({ [TokenKey]: token ?? '', [RefreshTokenKey]: refreshToken ?? '' });
    const isOvertaken = markSession();
    const user = await identify(login);
    if (!login.isCurrent() || (await isOvertaken())) return false;
    await endOtherSession(user);
    await beginSession(user, login.tokens);
    return true;
  },

  /** Removes every token; the trusted-device ids stay. The caller announces the sign-out. */
  logoutAccount: endSession,

  /**
   * Fetches a service's child token before it is needed. Name the service ('goods'), its host or an address. `done`
   * runs once the token is stored. Failures are silent. Pass `{}` as `options` where the user waits for the token.
   */
  async asyncGetChildToken(
    address: string,
    done?: (registration: unknown) => void,
    options: CallOptions = { isSilent: true },
  ): Promise<Outcome<unknown>> {
    const service = serviceAt(address);
    if (!service) return createRefusal('');
    const renewal = await forCurrentUser(renewChildToken(currentSession(), service));
    if (renewal.ok) done?.(renewal.data);
    else if (!options.isSilent) showFailure(renewal);
    return renewal;
  },

  /**
   * Fetches the child token if it is missing. For services that also answer visitors, and for pictures: they refuse no
   * request for lack of a token. Fails if a logged-in user gets none, since the service would take them for a visitor.
   */
  async ensureChildToken(address: string, options: CallOptions = {}): Promise<Outcome<unknown>> {
    const hasNone = (await getDomainToken(address)) === 'Bearer null';
    const isMissing = hasNone && Boolean(await getRefreshToken());
    return isMissing
      ? LoginTool.asyncGetChildToken(address, undefined, options)
      : { ok: true, data: undefined };
  },

  /**
   * Whether the login service still accepts the session. A failure does not mean that the user is logged out. So don't
   * send them to log in then.
   */
  async checkLogin(options?: CallOptions): Promise<Outcome<boolean>> {
    const RefreshToken = await getRefreshToken();
    if (!RefreshToken) return { ok: true, data: false };
    const answer = await call(sessionApi.isLoginByRefreshToken, { RefreshToken }, options);
    if (!answer.ok) return answer;
    if (answer.data?.IsLogin) return { ok: true, data: true };
    // A renewal may have used up the token during the check.
    await renewalSettled();
    const isUnchanged = (await getRefreshToken()) === RefreshToken;
    return isUnchanged ? { ok: true, data: false } : LoginTool.checkLogin(options);
  },
};
