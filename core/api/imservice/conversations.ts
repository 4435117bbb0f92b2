import type { ChatGroupType, GroupIdModel } from '#/core/api/imservice/chatMessage';
import type { CurrentRole } from '#/core/api/order/codes';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';
import type { BusinessUnreadCount } from '#/core/api/velpush/hub';

/** A recent conversation of any chat business. */
export interface ChatSession {
  BusinessId?: string;
  /** A goods number, an order id or a case id. */
  BusinessCode?: string;
  GroupId?: string;
  GroupType?: ChatGroupType;
  /** Buyer or seller: the partner's role in a pre-sale inquiry, the viewer's own in an after-sale case. */
  UserType?: CurrentRole;
  /** Whether the viewer is the buyer or the seller of an order. */
  CurrentRole?: CurrentRole;
  /** The partner of a user-to-user chat. */
  OtherUserToken?: string;
  /** The `Content` of the last message. */
  LastMsg?: string;
  LastDateTime?: string;
  UnreadNum?: number;
  LastId?: string;
  GoodsType?: string;
  groupIdModels?: GroupIdModel[];
}

/** The last message about an order or a case. */
export interface RecentMessage {
  BusinessCode?: string;
  Msg?: string;
  MsgTime?: string;
}

export const conversationsApi = service('imservice', {
  unreadSums: get<{ BusinessId: string[]; UserToken: string }, BusinessUnreadCount[] | null>(
    '/Api/Chat/UserCenter/BatchGetUnreadMsgSum',
  ),
  recent: get<{ UserToken: string } & PageQuery, Page<ChatSession> | null>(
    '/Api/Chat/UserCenter/GetRecentSessions',
  ),
  recentMessages: postJson<{ BusinessId: string; BusinessCodes: string[] }, RecentMessage[] | null>(
    '/Api/chat/UserCenter/GetRecentMsg',
  ),
  /** Takes a conversation off the user's list. */
  remove: postJson<{ GroupId: string; UserToken: string }>('/Api/chat/UserCenter/RemoveChatInfo'),
});
