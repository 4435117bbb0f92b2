import { authorizeApi } from '#/core/api/thirdbind/authorize';
import { addressOf } from '#/sandbox/addresses';
import { refuse, serve } from '#/sandbox/gateway/handlers';

export const authorize = serve(authorizeApi, {
  redirect({ Type, AccessToken, Code }, { world }) {
    const identity = world.thirdParties.byId(Code || AccessToken);
    if (identity?.party !== Type) return refuse('授权失败，请重试');
    return {
      Url: addressOf('m', '/#/'),
      Token: world.logins.authorizations.issue(identity),
      IsSafeBase64: true,
    };
  },
});
