import { chatApi } from '#/core/api/imservice/chat';
import type { OrderChatManager } from '#/core/hubs/OrderChatManager';
import { call } from '#/core/request/call';

/** The number of unread messages in a group, or `undefined` if it could not be loaded. */
export async function unreadCount(client: OrderChatManager, groupId: string, BusinessId?: string) {
  const token = await client.getUserToken();
  if (!token.ok) return undefined;
  const answer = await call(
    chatApi.unread,
    { GroupIdList: [groupId], UserToken: token.data, BusinessId },
    { isSilent: true },
  );
  return answer.ok ? (answer.data?.[0]?.MsgCount ?? 0) : undefined;
}
