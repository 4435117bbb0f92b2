import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** A notice that the platform has posted to the user's account. */
export interface SiteMessage {
  ID: string;
  CreateTime?: string;
  /** May hold HTML. */
  MsgInfo?: string;
  IsRead?: boolean;
}

/** The `Category` of the warnings given to merchants. */
export const MERCHANT_WARNING = 2;

export interface SiteMessageFilter {
  IsRead?: boolean;
  Category?: number;
}

interface Marks {
  MarkList: { Id: string; MsgTime?: string }[];
}

export const siteMessagesApi = service('thirdbind', {
  /** Newest first. */
  list: get<PageQuery & SiteMessageFilter, { DataPages?: Page<SiteMessage> } | null>(
    '/Api/InstationMsgInfo/GetPagingList',
  ),
  unreadCount: get<{ Category?: number }, { Num?: number } | null>('/Api/InstationMsgInfo/GetCountByMid'),
  markRead: postJson<Marks>('/Api/InstationMsgInfo/BatchUpdateRead'),
  markAllRead: postJson('/Api/InstationMsgInfo/UpdateAllRead'),
  remove: postJson<Marks>('/Api/InstationMsgInfo/BatchDelete'),
});
