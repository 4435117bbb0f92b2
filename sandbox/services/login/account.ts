import { accountApi } from '#/core/api/login/account';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const account = serve(accountApi, {
  info: signedIn((_, { user }) => ({
    UserName: user.userName,
    RegeditTime: Number(user.registeredAt.slice(0, 4)),
  })),

  signOut({ RefreshToken }, { world }) {
    world.sessions.close(RefreshToken);
    return true;
  },
});
