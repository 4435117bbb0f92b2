import { chatApi } from '#/core/api/imservice/chat';
import type { OrderChatManager } from '#/core/hubs/OrderChatManager';
import { call } from '#/core/request/call';

/** How many messages of a group the user has not read; nothing when that could not be asked, of which nobody hears. */
export async function unreadCount(client: OrderChatManager, groupId: string, BusinessId?: string) {
  const UserToken = await client.getUserToken();
  if (!UserToken) return undefined;
  const answer = await call(
    chatApi.unread,
    { GroupIdList: [groupId], UserToken, BusinessId },
    { isSilent: true },
  );
  return answer.ok ? (answer.data?.[0]?.MsgCount ?? 0) : undefined;
}
