import type { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { get, service } from '#/core/api/service';

interface BusinessGroupsQuery {
  businessId: string;
  /** What the chat is about, such as a goods number. */
  businessCode: string;
  groupType: ChatGroupType;
}

export const businessGroupsApi = service('imservice', {
  list: get<BusinessGroupsQuery, { GroupId: string }[]>(
    '/Api/chat/UserCenter/GetChatGroupInfosByBusinessCode',
  ),
});
