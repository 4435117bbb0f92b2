import { useState } from 'react';
import {
  MERCHANT_WARNING,
  type SiteMessage,
  type SiteMessageFilter,
  siteMessagesApi,
} from '#/core/api/thirdbind/siteMessages';
import { SystemMessageDeleteNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { isPartPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { useLoad } from '#/core/hooks/useLoad';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface SiteTab {
  label: string;
  filter: SiteMessageFilter;
  /** Showing a page marks it read. */
  marksRead?: boolean;
  badge?: 'unread' | 'warnings';
}

const ALL: SiteTab = { label: '全部', filter: {}, marksRead: true };

export const SITE_TABS: readonly SiteTab[] = [
  ALL,
  { label: '未读', filter: { IsRead: false }, marksRead: true, badge: 'unread' },
  { label: '已读', filter: { IsRead: true } },
  { label: '商家警告', filter: { Category: MERCHANT_WARNING }, badge: 'warnings' },
];

/** How long "消息已删除！" shows before the list is loaded again. */
const AFTER_DELETION_MS = 1000;

const marksOf = (messages: SiteMessage[]) => ({
  MarkList: messages.map(({ ID, CreateTime }) => ({ Id: ID, MsgTime: CreateTime })),
});

export function useSiteMessages(selectIndex: number | undefined, toTop: () => void) {
  const [tab, setTab] = useState(SITE_TABS[selectIndex || 0] ?? ALL);
  const unread = useLoad((options) => call(siteMessagesApi.unreadCount, {}, options));
  const warnings = useLoad((options) =>
    call(siteMessagesApi.unreadCount, { Category: MERCHANT_WARNING }, options),
  );
  const addExtra = useOptionalLoads();
  const afterDeletion = useTimeout();

  const renewCounts = () => Promise.all([unread.reload(), warnings.reload()]);

  async function updateRead(page: SiteMessage[], options: CallOptions) {
    const fresh = page.filter(({ IsRead }) => !IsRead);
    if (fresh.length === 0) return true;
    const marked = await call(siteMessagesApi.markRead, marksOf(fresh), options);
    if (marked.ok) void renewCounts();
    return marked;
  }

  async function getDatas(pageIndex: number, { isCurrent, isFirst, options }: PageContext<SiteMessage>) {
    const isUnread = tab.filter.IsRead === false;
    // A silent reload loads only the first unread page. Loading marks messages as read, even those not yet seen.
    if (isUnread && options.isSilent && !isFirst) return { rows: [], ended: false };
    // Messages are no longer unread once shown, so the next unread ones are always on the first page.
    const PageIndex = isUnread ? 1 : pageIndex;
    const query = { PageIndex, PageSize: PAGE_SIZE, ...tab.filter };
    const answer = await call(siteMessagesApi.list, query, options);
    if (!answer.ok) return answer;
    if (!isCurrent()) return NO_ANSWER;

    const rows = answer.data?.DataPages?.PageResult ?? [];
    if (tab.marksRead) await addExtra((again) => updateRead(rows, { ...options, ...again }));
    return { rows, ended: isPartPage(rows, PAGE_SIZE) };
  }

  const list = usePagedList<SiteMessage>({
    key: tab.label,
    keyOf: ({ ID }) => ID,
    load(pageIndex, context) {
      const page = getDatas(pageIndex, context);
      return context.options.isSilent ? page : page.finally(ToastUtil.showLoading());
    },
  });

  async function remove(message: SiteMessage) {
    if (!(await call(siteMessagesApi.remove, marksOf([message]))).ok) return list.reload();
    ToastUtil.showText('消息已删除！');
    list.setRows((rows) => rows.filter(({ ID }) => ID !== message.ID));
    afterDeletion.start(() => {
      appEvents.emit(SystemMessageDeleteNoti);
      toTop();
      void list.refresh();
    }, AFTER_DELETION_MS);
  }

  const markAllRead = useSubmitLock(async () => {
    await call(siteMessagesApi.markAllRead);
    await renewCounts();
  });

  const counts = { unread: unread.data?.Num, warnings: warnings.data?.Num };
  return { tab, setTab, counts, list, remove, markAllRead };
}
