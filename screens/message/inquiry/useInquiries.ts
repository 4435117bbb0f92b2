import { useState } from 'react';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import type { DialogEntry } from '#/core/api/imservice/hub';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { hasNoAnswer } from '#/core/request/outcome';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import { byChangeTime, loadDialogRow, type PreSaleDialogRow, withLiveMessage } from './dialogRow';

/** The hub sends nothing if there are no entries. So wait this long after connecting, then show an empty list. */
const EMPTY_AFTER_MS = 3000;

/** The user's pre-sale conversations, as the hub delivers them one by one. */
export function useInquiries() {
  const [rows, setRows] = useState<readonly PreSaleDialogRow[]>([]);
  const [hasWaited, setWaited] = useState(false);
  /** By group: 'listed', or the messages received while its row loads. */
  const [known] = useState(() => new Map<string, ChatMessage[] | 'listed'>());

  const add = useOptionalLoads();
  const emptyDelay = useTimeout();

  const change = (groupId: string | undefined, update: (row: PreSaleDialogRow) => PreSaleDialogRow) =>
    setRows((held) => byChangeTime(held.map((row) => (row.GroupId === groupId ? update(row) : row))));

  const markRead = (groupId: string | undefined) => change(groupId, (row) => ({ ...row, UnreadMsgCount: 0 }));

  async function inceptDialogList(entry: DialogEntry) {
    const { GroupId, GroupType, BusinessCode, LastContent, ChangeTime, UnreadMsgCount } = entry;
    if (!GroupId || !GroupType || !BusinessCode) return;
    // After a reconnect the hub sends every entry again, with newer messages.
    if (known.get(GroupId) === 'listed' && ChangeTime)
      change(GroupId, (row) => ({ ...row, LastContent, ChangeTime, UnreadMsgCount }));
    if (known.has(GroupId)) return;
    const meanwhile: ChatMessage[] = [];
    await add(async (options) => {
      known.set(GroupId, meanwhile);
      const loaded = await loadDialogRow({ ...entry, GroupId }, options);
      // `add` will repeat the request.
      if (hasNoAnswer(loaded)) return loaded;
      const row = loaded.ok && loaded.data;
      if (row) {
        known.set(GroupId, 'listed');
        setRows((held) => byChangeTime([...held, meanwhile.reduce(withLiveMessage, row)]));
      } else {
        // The next message of this group loads its row again.
        known.delete(GroupId);
        meanwhile.forEach(receiveMessage);
      }
      return loaded;
    }, GroupId);
  }

  function receiveMessage(message: ChatMessage) {
    const { GroupId, BusinessId = BeforeSaleBusinessID, Content, CreateDate } = message;
    const state = known.get(GroupId);
    if (state === 'listed') change(GroupId, (row) => withLiveMessage(row, message));
    else if (state) state.push(message);
    // The same event carries the messages of cases and of user-to-user chats.
    else if (BusinessId === BeforeSaleBusinessID)
      void inceptDialogList({ ...message, LastContent: Content, ChangeTime: CreateDate });
  }

  useHubEvents(
    {
      inceptDialogList,
      receiveMessage,
      receiveMsgRead({ BusinessId, GroupId, SenderMark }) {
        if (BusinessId === BeforeSaleBusinessID)
          change(GroupId, (row) => (row.userMark === SenderMark ? { ...row, UnreadMsgCount: 0 } : row));
      },
    },
    { isPreSale: true, onConnected: () => emptyDelay.start(() => setWaited(true), EMPTY_AFTER_MS) },
  );

  return { rows, hasWaited, markRead };
}
