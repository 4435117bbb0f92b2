import { useState } from 'react';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { conversationsApi } from '#/core/api/imservice/conversations';
import { IMBusinessID } from '#/core/constants/settings';
import { isShortPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pager';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import {
  byLastMessage,
  type Conversation,
  conversationKey,
  handleReceiveMsg,
  withAnnounced,
} from './conversation';
import { withRecords } from './withRecords';

/** The recent conversations of the user whom the token names, kept current by the tab's own hub client. */
export function useConversations(UserToken: string, onConnected: () => void) {
  /** A list that the user has cleared shows no end, unlike one that came empty. */
  const [hasRemoved, setRemoved] = useState(false);

  async function getSessionList(PageIndex: number, { isCurrent }: PageContext<Conversation>) {
    const answer = await call(conversationsApi.recent, { UserToken, PageSize: PAGE_SIZE, PageIndex });
    if (!isCurrent()) return null;
    setRemoved(false);
    // A refusal ends the list until it is next reloaded.
    if (!answer.ok) return answer.kind === 'refusal' ? { rows: [], ended: true, keepsRows: true } : answer;
    const page = answer.data?.PageResult ?? [];
    const rows = await withRecords(page, isCurrent);
    return rows && { rows, ended: isShortPage(page, PAGE_SIZE) };
  }

  const list = usePagedList<Conversation>({
    key: UserToken,
    enabled: UserToken !== '',
    keyOf: conversationKey,
    sorted: byLastMessage,
    load: getSessionList,
  });

  const onMessage = (message: ChatMessage) => list.setRows((rows) => handleReceiveMsg(rows, message));
  const drop = (groupId: string | undefined) =>
    list.setRows((rows) => rows.filter((row) => row.GroupId !== groupId));

  useHubEvents(
    {
      message: onMessage,
      receiveMessage: onMessage,
      freeMsg: list.reload,
      freeMsgBusiness(notice) {
        if (notice.BusinessId === IMBusinessID) list.setRows((rows) => withAnnounced(rows, notice));
        else void list.reload();
      },
      receiveMsgRead: ({ GroupId }) =>
        list.setRows((rows) => rows.map((row) => (row.GroupId === GroupId ? { ...row, UnreadNum: 0 } : row))),
      closeChatBusiness({ BusinessId, GroupId }) {
        if (BusinessId === IMBusinessID) drop(GroupId);
      },
    },
    { session: UserToken || null, onConnected },
  );

  const remove = useThrottledPress(async ({ GroupId }: Conversation) => {
    if (!GroupId) return;
    ToastUtil.showLoading();
    const removal = await call(conversationsApi.remove, { GroupId, UserToken });
    if (!removal.ok) return list.reload();
    ToastUtil.hideAllTips();
    setRemoved(true);
    drop(GroupId);
  }, 1000);

  return { list, hasRemoved, remove };
}
