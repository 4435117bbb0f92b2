/*
 * Translates stored groups and messages into the shapes that clients receive, without changing the
 * records. Whether a message counts as read is not stored on it, but worked out from how far the
 * members have read.
 */
import { type ChatGroupInfo, type ChatMessage, ChatUserType } from '#/core/api/imservice/chatMessage';
import type { Group, Message } from '#/sandbox/world/chats/record';

const NICKNAMES = {
  [ChatUserType.Buyer]: '买家',
  [ChatUserType.Seller]: '卖家',
  [ChatUserType.Service]: '接手客服小岚',
};

export function toChatMessage(
  group: Group,
  { number, sender, receiverMark, content, at }: Message,
): ChatMessage {
  // With a receiver mark, just that member counts as a reader. Otherwise it is everybody but the
  // sender, and for a system message every member.
  const readers = group.members.filter((member) =>
    receiverMark ? member.mark === receiverMark : member !== sender,
  );
  // One reader is enough: message 5 is read once any of them has `readUpTo` 5 or more.
  const isRead = readers.some(({ readUpTo }) => readUpTo >= number);
  return {
    Content: content,
    GroupId: group.id,
    GroupType: group.type,
    BusinessId: group.business,
    BusinessCode: group.code,
    SenderMark: sender?.mark ?? '',
    SendNickname: sender ? NICKNAMES[sender.type] : '系统',
    ReceiveMark: receiverMark,
    CreateDate: at,
    State: isRead ? 1 : 0,
    MsgNum: number,
  };
}

export const toChatGroupInfo = (group: Group, viewerId: string): ChatGroupInfo => ({
  GroupId: group.id,
  GroupType: group.type,
  State: group.open ? 1 : 0,
  Members: group.members.map(({ userId, type, mark }) => ({
    UserType: type,
    UserMark: mark,
    State: group.open ? 1 : 0,
    IsUser: userId === viewerId,
  })),
});
