import { useRef } from 'react';
import { chatApi, NEWEST_PAGE } from '#/core/api/imservice/chat';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { PAGE_SIZE } from './history';
import type { ChatSetup } from './setup';

const PAGE = { Direction: 1, PageSize: PAGE_SIZE, Type: 1 } as const;

/** Loads a chat's history page by page. `take` gets each page, unless a newer load has replaced it. */
export function useHistory(
  { businessId, groupId }: ChatSetup,
  take: (MsgNum: number, messages: readonly ChatMessage[]) => void,
) {
  const latest = useLatest();
  const isNewestPending = useRef(false);

  /** Returns the answer, or true if another load has overtaken it. */
  async function getHistoryMsgs(MsgNum: number, options?: CallOptions) {
    const isCurrent = latest.begin();
    const query = { ...PAGE, BusinessId: businessId, GroupId: groupId, MsgNum };
    const answer = await call(chatApi.history, query, options);
    if (!isCurrent()) return true;
    isNewestPending.current = false;
    if (answer.ok) take(MsgNum, Array.isArray(answer.data) ? answer.data : []);
    return answer;
  }

  return {
    loadNewest(options?: CallOptions) {
      isNewestPending.current = true;
      return getHistoryMsgs(NEWEST_PAGE, options);
    },
    refreshData: useSubmitLock(async (_, cursor: number | undefined) => {
      if (cursor !== undefined && !isNewestPending.current) await getHistoryMsgs(cursor);
    }),
  };
}
