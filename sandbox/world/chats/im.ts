import { randomUUID } from 'node:crypto';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice, ClosedChat, ReadReceipt } from '#/core/api/imservice/hub';
import { type Chats, memberOf } from '#/sandbox/world/chats/chats';
import { groupEvent } from '#/sandbox/world/chats/content';
import { ChatBusiness, type Group } from '#/sandbox/world/chats/record';
import { toChatMessage } from '#/sandbox/world/chats/wire';
import type { Connections } from '#/sandbox/world/connections';

export const IM_HUB = 'im';

/** The IM hub's side of the chats: its credentials, and telling the members what happens in a group. */
export function createIm(chats: Chats, connections: Connections) {
  const chatTokens = new Map<string, string>();
  const signs = new Map<string, string>();

  function issued(credentials: Map<string, string>, userId: string) {
    const credential = credentials.get(userId) ?? randomUUID();
    credentials.set(userId, credential);
    return credential;
  }

  /** Sends to every connection of every member, whether it has joined the group or not: the lists never join. */
  function tell(group: Group, event: string, payload: object) {
    for (const { userId } of group.members) connections.send(IM_HUB, userId, event, payload);
  }

  const deliver = (group: Group, message: ChatMessage) =>
    tell(group, group.business === ChatBusiness.Order ? 'message' : 'receiveMessage', message);

  chats.listen((event) => {
    const { group } = event;
    const named: ClosedChat = { GroupId: group.id, BusinessId: group.business };
    if (event.kind === 'message') return deliver(group, toChatMessage(group, event.message));
    if (event.kind === 'notice') {
      const notice: BusinessNotice = {
        BusinessId: group.business,
        BusinessCode: group.code,
        Content: JSON.stringify(event.content),
      };
      return tell(group, 'freeMsgBusiness', notice);
    }
    if (event.kind === 'read') {
      const receipt: ReadReceipt = { ...named, SenderMark: memberOf(group, event.userId)?.mark };
      return tell(group, 'receiveMsgRead', receipt);
    }
    tell(group, 'closeChatBusiness', named);
    // A group event makes the order's chat load its groups again. The chat then finds out that this one is closed.
    if (group.business === ChatBusiness.Order) {
      deliver(group, { ...named, GroupId: group.id, Content: groupEvent('会话已关闭') });
    }
  });

  return {
    tell,
    chatToken: (userId: string) => issued(chatTokens, userId),
    sign: (userId: string) => issued(signs, userId),
    expireSign: (userId: string) => void signs.delete(userId),
  };
}
