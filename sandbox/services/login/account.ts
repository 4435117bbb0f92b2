import { accountApi } from '#/core/api/login/account';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';

export const account = serve(accountApi, {
  info: signedIn((_, { user }) => ({
    UserName: user.userName,
    RegeditTime: Number(user.registeredAt.slice(0, 4)),
  })),

  mayRename: signedIn((_, { user }) => ({ IsCan: user.mayRename })),

  rename: signedIn(({ UserName }, { world, user }) => {
    if (!user.mayRename) return refuse('用户名只能修改一次');
    if (!/^\w{4,20}$/.test(UserName)) return refuse('用户名格式不正确');
    if ((world.users.byLogin(UserName) ?? user) !== user) return refuse('该用户名已被使用');
    Object.assign(user, { userName: UserName, mayRename: false });
    return true;
  }),

  signOut({ RefreshToken }, { world }) {
    world.sessions.close(RefreshToken);
    return true;
  },
});
