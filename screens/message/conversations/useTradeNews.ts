import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { useLatest } from '#/core/hooks/useLatest';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { getMsgUnreadCount } from './lookups';
import { groupIdsOf, type TradeRow, withLastMessage, withUnread } from './rules';
import { useHubEvents } from './useHubEvents';

/** Declare `getList` to return this. Its list uses this hook's result, so TypeScript can't infer the type. */
export type TradeList<Row> = Pick<PagedListState<Row>, 'currentRows' | 'applyUpdate' | 'reload'>;

interface Options<Row> {
  /** The hub event that brings the messages. */
  event: 'message' | 'receiveMessage';
  businessId: string;
  /** The business id to send when asking for unread counts, if any. */
  countedBy?: string;
  /** The viewer's role in the row's order or case: buyer or seller. */
  roleOf(row: Row): number | undefined;
}

/**
 * Keeps a list of chats about orders or cases up to date, with its own hub client. Returns the function that fetches
 * the IM user token.
 */
export function useTradeNews<Row extends TradeRow>(
  getList: () => TradeList<Row>,
  { event, businessId, countedBy, roleOf }: Options<Row>,
) {
  const latest = useLatest();
  const isInFront = useScreenFocused();

  const getUserToken = useHubEvents(
    {
      message: event === 'message' ? onMessage : undefined,
      receiveMessage: event === 'receiveMessage' ? onMessage : undefined,
      receiveMsgRead({ BusinessId, GroupId = '' }) {
        const isListed = getList()
          .currentRows()
          .some((row) => groupIdsOf(row).includes(GroupId));
        if (BusinessId === businessId && isListed) void recount();
      },
    },
    // Messages are not delivered while disconnected, so reload. A list behind another screen reloads when the user
    // returns.
    { onConnected: () => isInFront && void getList().reload() },
  );

  function onMessage(message: ChatMessage) {
    getList().applyUpdate((rows) => rows.map((row) => withLastMessage(row, message, roleOf(row))));
    void recount();
  }

  /** Reloads the unread counts, since only the service knows who has read what. */
  async function recount() {
    const isCurrent = latest.begin();
    const asked = getList().currentRows();
    const counts = await getMsgUnreadCount(asked, getUserToken, countedBy, { isSilent: true });
    if (!counts.ok || !isCurrent()) return;
    const ids = new Set(asked.map(({ Id }) => Id));
    getList().applyUpdate((rows) =>
      rows.map((row) => (ids.has(row.Id) ? withUnread(row, counts.data) : row)),
    );
  }

  return getUserToken;
}
