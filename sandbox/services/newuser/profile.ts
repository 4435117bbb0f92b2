import { profileApi } from '#/core/api/newuser/profile';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { presenceOf } from '#/sandbox/world/chats/presence';

export const profile = serve(profileApi, {
  baseInfo: signedIn((_, { world, user }) => ({
    Nickname: user.nickname,
    Avatar: user.avatar,
    Level: world.rewards.levelOf(user),
    PhoneNum: user.contactPhone,
  })),

  partnerNickname: signedIn(({ groupId }, { world, user }) => {
    const group = world.chats.of(user.id).find(({ id }) => id === groupId);
    const partner = world.users.byId(group?.members.find(({ userId }) => userId !== user.id)?.userId ?? '');
    return partner ? { Nick: partner.nickname || partner.userName } : refuse('会话不存在');
  }),

  chatUsers: signedIn((tokens, { world }) =>
    tokens.flatMap((UserToken) => {
      const partner = world.sessions.userOfUserToken(UserToken);
      if (!partner) return [];
      const { isOnline, awaySeconds } = presenceOf(world.connections, partner);
      return {
        UserToken,
        UserName: partner.nickname || partner.userName,
        Img: partner.avatar,
        IsLogin: isOnline,
        TimeForNowMinusSignoutTime: awaySeconds,
      };
    }),
  ),
});
