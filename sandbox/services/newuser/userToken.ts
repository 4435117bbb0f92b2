/*
 * Hands the signed-in user the token that the sessions keep for them.
 */
import { userTokenApi } from '#/core/api/newuser/userToken';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const userToken = serve(userTokenApi, {
  userToken: signedIn((_, { world, user }) => ({ UserToken: world.sessions.userToken(user) })),
});
