/*
 * Trades a main token for a child token of one service, renews or checks a login by its refresh
 * token, and records child tokens per service. The handlers work from the tokens in the request,
 * not from signedIn.
 */
import { MainTokenCode, sessionApi, tokenApi } from '#/core/api/login/session';
import { SERVICE_NAMES } from '#/core/api/service';
import { refuse, serve } from '#/sandbox/gateway/handlers';

export const session = serve(sessionApi, {
  getChildToken({ Token, ServiceType }, { world }) {
    // The dot stops a name from matching a longer one: 'a' fits 'a.b' but not 'ab.c'.
    const service = SERVICE_NAMES.find((name) => ServiceType?.startsWith(`${name}.`));
    if (!service) return refuse('未知的服务');
    const { token, problem } = world.sessions.issueChildToken(Token, service);
    if (token) return { ChildToken: token };
    // A problem other than 'expired' is reported as an invalid token.
    return problem === 'expired'
      ? refuse('Token已过期', MainTokenCode.Expired)
      : refuse('Token无效', MainTokenCode.Invalid);
  },

  refreshToken: ({ RefreshToken }, { world }) =>
    world.sessions.renew(RefreshToken) ?? refuse('登录已失效，请重新登录'),

  isLoginByRefreshToken: ({ RefreshToken }, { world }) => ({
    IsLogin: world.sessions.userOfRefreshToken(RefreshToken) !== undefined,
  }),
});

export const tokenRegistration = SERVICE_NAMES.flatMap((service) =>
  serve(tokenApi(service), {
    save: ({ ChildToken }, { world }) =>
      world.sessions.saveChildToken(ChildToken, service) || refuse('Token无效'),
  }),
);
