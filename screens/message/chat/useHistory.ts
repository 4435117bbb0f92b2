import { useRef } from 'react';
import { chatApi, NEWEST_PAGE } from '#/core/api/imservice/chat';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { type HistoryPage, PAGE_SIZE } from './history';
import type { ChatSetup } from './setup';

/** Loads a chat's history page by page. `take` gets each page that nothing has overtaken. */
export function useHistory({ businessId, groupId }: ChatSetup, take: (page: HistoryPage) => void) {
  const latest = useLatest();
  const isNewestPending = useRef(false);

  async function getHistoryMsgs(asked: Omit<HistoryPage, 'messages'>, options?: CallOptions) {
    const isCurrent = latest.begin();
    const answer = await call(
      chatApi.history,
      {
        BusinessId: businessId,
        GroupId: groupId,
        Direction: 1,
        PageSize: PAGE_SIZE,
        MsgNum: asked.MsgNum,
        Type: 1,
      },
      options,
    );
    if (!isCurrent()) return 'overtaken';
    isNewestPending.current = false;
    if (!answer.ok) return 'failed';
    take({ ...asked, messages: Array.isArray(answer.data) ? answer.data : [] });
    return 'loaded';
  }

  return {
    loadNewest(lastHeld: number, isReturn: boolean, options?: CallOptions) {
      isNewestPending.current = true;
      return getHistoryMsgs({ MsgNum: NEWEST_PAGE, lastHeld, isReturn }, options);
    },
    refreshData: useSubmitLock(async (_, cursor: number | undefined) => {
      if (cursor === undefined || isNewestPending.current) return;
      await getHistoryMsgs({ MsgNum: cursor, lastHeld: 0, isReturn: false });
    }),
  };
}
