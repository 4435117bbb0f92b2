import { useRef, useState } from 'react';
import { chatApi, NEWEST_PAGE } from '#/core/api/imservice/chat';
import { type ChatMessage, ChatMessageType } from '#/core/api/imservice/chatMessage';
import { useLatest } from '#/core/hooks/useLatest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { call } from '#/core/request/call';
import type { ChatSetup } from './setup';
import { type ChatRow, getRealMsg, withLive, withNewest, withOlder, withRead } from './transcript';

const PAGE_SIZE = 20;

interface Viewpoint {
  ownMark(): string;
  isOtherUsers(message: ChatMessage): boolean;
}

/** A chat's messages: pages of history, what arrives live, and read marks. */
export function useTranscript(setup: ChatSetup, { ownMark, isOtherUsers }: Viewpoint) {
  const [rows, setRows] = useState<readonly ChatRow[]>([]);
  /** Where the next older page ends; nothing once the history has been read to its start. */
  const [cursor, setCursor] = useState<number>();
  /** Counts the occasions on which the list should scroll to its end. */
  const [endRequests, setEndRequests] = useState(0);
  const latest = useLatest();
  const isNewestPending = useRef(false);

  function changeAtEnd(change: (held: readonly ChatRow[]) => readonly ChatRow[]) {
    setRows(change);
    setEndRequests((count) => count + 1);
  }

  const keeps = (row: ChatRow) =>
    !(setup.heedsGroupEvents && row.content.Type === ChatMessageType.GroupEvent) &&
    (setup.keepsInHistory?.(row, ownMark()) ?? true);

  async function getHistoryMsgs(MsgNum: number, onMissed?: (missed: ChatRow[]) => void) {
    const isCurrent = latest.begin();
    const lastHeld = rows.at(-1)?.message.MsgNum ?? 0;
    const answer = await call(chatApi.history, {
      BusinessId: setup.businessId,
      GroupId: setup.groupId,
      Direction: 1,
      PageSize: PAGE_SIZE,
      MsgNum,
      Type: 1,
    });
    if (!isCurrent()) return 'overtaken';
    isNewestPending.current = false;
    if (!answer.ok) return 'failed';

    const messages = Array.isArray(answer.data) ? answer.data : [];
    const page = getRealMsg(messages, setup.cardKinds, isOtherUsers).filter(keeps);
    // A page is full by what came, not by what is kept; and one with nothing to draw still leads on.
    const oldest = page[0]?.message ?? messages[0];
    setCursor(messages.length === PAGE_SIZE ? oldest?.MsgNum : undefined);
    if (MsgNum === NEWEST_PAGE) changeAtEnd((held) => withNewest(held, page, messages.at(-1)?.MsgNum ?? 0));
    else setRows((held) => withOlder(held, page));
    onMissed?.(page.filter(({ message }) => (message.MsgNum ?? 0) > lastHeld));
    return 'loaded';
  }

  const refreshData = useSubmitLock(async () => {
    if (cursor !== undefined && !isNewestPending.current) await getHistoryMsgs(cursor);
  });

  return {
    list: {
      rows,
      endRequests,
      hasOlder: cursor !== undefined,
      isLoadingOlder: refreshData.busy,
      refreshData,
    },
    /** `onMissed` gets the messages that came since the last one held. */
    loadNewest(onMissed?: (missed: ChatRow[]) => void) {
      isNewestPending.current = true;
      return getHistoryMsgs(NEWEST_PAGE, onMissed);
    },
    append(message: ChatMessage) {
      for (const row of getRealMsg([message], setup.cardKinds, isOtherUsers))
        changeAtEnd((held) => withLive(held, row));
    },
    updateMsgRead: (receiverMark?: string) => changeAtEnd((held) => withRead(held, receiverMark)),
  };
}
