import { useState } from 'react';
import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import type { DialogEntry } from '#/core/api/imservice/hub';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useExtras } from '#/core/navigation/useExtras';
import { useHubEvents } from '#/screens/message/conversations/useHubEvents';
import { byChangeTime, loadDialogRow, type PreSaleDialogRow, withLiveMessage } from './dialogRow';

/** The hub never says that it has sent the last entry, so silence for this long means that there is none. */
const PATIENCE_MS = 3000;

/** The user's pre-sale conversations, as the hub delivers them one by one. */
export function useInquiries() {
  const [rows, setRows] = useState<readonly PreSaleDialogRow[]>([]);
  const [hasWaited, setWaited] = useState(false);
  /** The groups that are listed, and for those on their way the messages that have arrived meanwhile. */
  const [known] = useState(() => new Map<string, ChatMessage[] | 'listed'>());

  const add = useExtras();
  const patience = useTimeout();

  const change = (groupId: string | undefined, update: (row: PreSaleDialogRow) => PreSaleDialogRow) =>
    setRows((held) => byChangeTime(held.map((row) => (row.GroupId === groupId ? update(row) : row))));

  const markRead = (groupId: string | undefined) => change(groupId, (row) => ({ ...row, UnreadMsgCount: 0 }));

  async function inceptDialogList(entry: DialogEntry) {
    const { GroupId, GroupType, BusinessCode, LastContent, ChangeTime, UnreadMsgCount } = entry;
    if (!GroupId || !GroupType || !BusinessCode) return;
    // A line that has come up again brings them all anew, with what was said meanwhile.
    if (known.get(GroupId) === 'listed' && ChangeTime)
      change(GroupId, (row) => ({ ...row, LastContent, ChangeTime, UnreadMsgCount }));
    if (known.has(GroupId)) return;
    const meanwhile: ChatMessage[] = [];
    known.set(GroupId, meanwhile);
    await add(async (options) => {
      const loaded = await loadDialogRow({ ...entry, GroupId }, options);
      if (!loaded.ok) return loaded;
      const row = loaded.data;
      if (row) {
        known.set(GroupId, 'listed');
        setRows((held) => byChangeTime([...held, meanwhile.reduce(withLiveMessage, row)]));
      } else {
        known.delete(GroupId);
        meanwhile.forEach(receiveMessage);
      }
      return true;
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
    { isPreSale: true, onConnected: () => patience.start(() => setWaited(true), PATIENCE_MS) },
  );

  return { rows, hasWaited, markRead };
}
