/*
 * Completes a third-party authorization: it binds the identity to the signed-in user for the
 * sources in `TO_BIND`, and otherwise issues a token for it. The identity must belong to the
 * requested party.
 */
import { authorizeApi } from '#/core/api/thirdbind/authorize';
import { addressOf } from '#/sandbox/addresses';
import { notSignedIn, refuse, serve } from '#/sandbox/gateway/handlers';

const TO_BIND = ['10', '11'];

export const authorize = serve(authorizeApi, {
  redirect({ Source, Type, AccessToken, Code }, { world, user }) {
    if (TO_BIND.includes(Source) && !user) return notSignedIn();
    // A code of "-1" counts as no code, so the access token is looked up instead.
    const identity = world.thirdParties.byId(Code === '-1' || !Code ? AccessToken : Code);
    if (identity?.party !== Type) return refuse('授权失败，请重试');
    if (user && TO_BIND.includes(Source)) return world.thirdParties.claim(user, identity) ?? null;
    return {
      Url: addressOf('m', '/#/'),
      Token: world.logins.authorizations.issue(identity),
      IsSafeBase64: true,
    };
  },
});
