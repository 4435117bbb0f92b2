import { chatApi, NEWEST_PAGE } from '#/core/api/imservice/chat';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { type Chats, unreadIn } from '#/sandbox/world/chats/chats';
import { toChatGroupInfo, toChatMessage } from '#/sandbox/world/chats/wire';

/** The groups with these ids that the user belongs to. */
const ownGroups = (chats: Chats, userId: string, ids: string[]) =>
  chats.of(userId).filter(({ id }) => ids.includes(id));

export const chat = serve(chatApi, {
  chatToken: signedIn((_params, { world, user }) => ({ ChatToken: world.im.chatToken(user.id) })),

  unread: signedIn(({ GroupIdList, UserToken }, { world, user }) => {
    if (world.sessions.userOfUserToken(UserToken) !== user) return refuse('用户令牌无效');
    return ownGroups(world.chats, user.id, GroupIdList).map((group) => ({
      GroupId: group.id,
      MsgCount: unreadIn(group, user.id),
    }));
  }),

  groupInfos: signedIn(({ GroupId }, { world, user }) =>
    ownGroups(world.chats, user.id, GroupId).map((group) => toChatGroupInfo(group, user.id)),
  ),

  history: signedIn(({ GroupId, MsgNum, PageSize }, { world, user }) => {
    const [group] = ownGroups(world.chats, user.id, [GroupId]);
    if (!group) return refuse('会话不存在');
    const before = toNumber(MsgNum, NEWEST_PAGE);
    return group.messages
      .filter(({ number }) => before === NEWEST_PAGE || number < before)
      .slice(-toNumber(PageSize, 20))
      .map((message) => toChatMessage(group, message));
  }),
});
