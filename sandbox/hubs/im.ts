/*
 * Serves the chat hub: it admits a user by two tokens, hands out a sign, and expects that sign
 * back when the client joins, lists or sends. Groups and messages live in `world.chats`, and the
 * methods here check the caller before touching them. Failures are returned as an answer with a
 * message rather than thrown, so the invocation itself still completes normally.
 */
import type { OutgoingChatMessage } from '#/core/api/imservice/chatMessage';
import { type DialogEntry, STALE_SIGN } from '#/core/api/imservice/hub';
import type { Hub, HubContext } from '#/sandbox/hubs/hub';
import { memberOf, unreadIn } from '#/sandbox/world/chats/chats';
import { IM_HUB } from '#/sandbox/world/chats/im';
import type { ChatBusinessId } from '#/sandbox/world/chats/record';

/**
 * An empty message means success: `answer()` gives code 0, while `answer(STALE_SIGN)` gives code 1
 * with that text.
 */
const answer = (ResultMsg = '') => ({ ResultCode: ResultMsg ? 1 : 0, ResultMsg });

/** The group, if the caller is the member with that mark. */
function ownGroup({ world, user }: HubContext, groupId: string, mark: string) {
  const group = world.chats.get(groupId);
  return group && memberOf(group, user.id)?.mark === mark ? group : undefined;
}

const isStale = ({ world, user }: HubContext, sign: string | undefined) => sign !== world.im.sign(user.id);

/** Members get a group's messages whether or not they have joined it, so joining only checks. */
function join(context: HubContext, sign: string, mark: string, groupId: string) {
  if (isStale(context, sign)) return answer(STALE_SIGN);
  return answer(ownGroup(context, groupId, mark) ? '' : '您不在该会话中');
}

export const imHub: Hub = {
  name: IM_HUB,
  host: 'imservice',
  path: '/corsnew',

  admit({ userToken, chatToken }, { sessions, im }) {
    const user = sessions.userOfUserToken(userToken);
    // Both tokens must belong to the same user; a valid user token with another user's chat token
    // is refused.
    return user && chatToken === im.chatToken(user.id) ? user : undefined;
  },

  methods: {
    // Compares objects, not ids, which works because `admit` returns the very user that
    // `userOfUserToken` finds. A token of anyone else gets an empty text.
    getUserCheckSign: ({ world, user }, userToken: string) =>
      world.sessions.userOfUserToken(userToken) === user ? world.im.sign(user.id) : '',

    joinDialogGroup: join,
    joinDialogGroupByBusinessId: join,

    getHaveDialogGroupsByBusinessId(context, sign: string, business: ChatBusinessId) {
      if (isStale(context, sign)) return answer(STALE_SIGN);
      const { world, user, connection } = context;
      for (const group of world.chats.of(user.id, business)) {
        const last = group.messages.at(-1);
        // Each group goes out as its own invocation, ahead of the method's result. A group without
        // messages has an empty `LastContent` and an undefined `ChangeTime`, which JSON leaves
        // out.
        connection.send('dialogListBusiness', {
          GroupId: group.id,
          GroupType: group.type,
          BusinessCode: group.code,
          LastContent: last?.content ?? '',
          ChangeTime: last?.at,
          UnreadMsgCount: unreadIn(group, user.id),
        } satisfies DialogEntry);
      }
      return answer();
    },

    sendMsg(context, { GroupId, SenderMark, SenderCheckSign, ReceiveMark, Content }: OutgoingChatMessage) {
      if (isStale(context, SenderCheckSign)) return answer(STALE_SIGN);
      const group = ownGroup(context, GroupId, SenderMark);
      // `ownGroup` gives undefined for an unknown group or a wrong mark, so those cases get the
      // same reply as a closed group.
      if (!group?.open) return answer('会话已关闭');
      context.world.chats.post(group, context.user.id, Content, { receiverMark: ReceiveMark });
      return answer();
    },

    chatMsgReadBusiness(context, groupId: string, mark: string) {
      const group = ownGroup(context, groupId, mark);
      if (group) context.world.chats.markRead(group, context.user.id);
      return answer();
    },
  },
};
