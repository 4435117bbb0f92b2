import type { ChatGroupInfo, ChatMessage } from '#/core/api/imservice/chatMessage';
import { get, postJson, service } from '#/core/api/service';

export interface GroupUnreadCount {
  GroupId: string;
  MsgCount: number;
}

/** The history cursor that asks for the newest page. */
export const NEWEST_PAGE = -1;

interface HistoryQuery {
  BusinessId: string;
  GroupId: string;
  Direction: 1;
  PageSize: number;
  /** The page ends before this message. */
  MsgNum: number;
  Type: 1;
}

export const chatApi = service('imservice', {
  chatToken: get<undefined, { ChatToken?: string } | null>('/Api/chat/UserCenter/GetChatToken'),
  unread: postJson<
    { GroupIdList: string[]; UserToken: string; BusinessId?: string },
    GroupUnreadCount[] | null
  >('/Api/chat/UserCenter/GetUnreadMsg'),
  groupInfos: postJson<{ GroupId: string[]; BusinessId: string }, ChatGroupInfo[] | null>(
    '/Api/chat/UserCenter/GetChatGroupInfos',
  ),
  /** Oldest first. */
  history: get<HistoryQuery, ChatMessage[] | null>('/Api/chat/UserCenter/GetHistoryMsgByBusinessId'),
});
