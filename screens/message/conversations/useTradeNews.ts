import type { ChatMessage } from '#/core/api/imservice/chatMessage';
import { useLatest } from '#/core/hooks/useLatest';
import type { PagedListState } from '#/core/hooks/usePagedList';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { getMsgUnreadCount } from './lookups';
import { groupIdsOf, type TradeRow, withLastMessage, withUnread } from './rules';
import { useHubEvents } from './useHubEvents';

/** Name it as the result of `getList`, whose list needs what this hook gives. */
export type TradeList<Row> = Pick<PagedListState<Row>, 'currentRows' | 'applyNews' | 'reload'>;

interface Options<Row> {
  /** The hub event that brings the messages. */
  event: 'message' | 'receiveMessage';
  businessId: string;
  /** The business that the unread counts are asked for by, where they are. */
  countedBy?: string;
  /** The viewer's side. */
  roleOf(row: Row): number | undefined;
}

/**
 * Keeps a list of chats about orders or cases current, by a hub client of its own. Gives the function that fetches the IM
 * user token.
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
    // Whatever was said without a line has been delivered to nobody. A covered list loads on its return.
    { onConnected: () => isInFront && void getList().reload() },
  );

  function onMessage(message: ChatMessage) {
    getList().applyNews((rows) => rows.map((row) => withLastMessage(row, message, roleOf(row))));
    void recount();
  }

  /** Only the service knows who has read what. */
  async function recount() {
    const isCurrent = latest.begin();
    const asked = getList().currentRows();
    const counts = await getMsgUnreadCount(asked, getUserToken, countedBy, { isSilent: true });
    if (!counts.ok || !isCurrent()) return;
    const ids = new Set(asked.map(({ Id }) => Id));
    getList().applyNews((rows) => rows.map((row) => (ids.has(row.Id) ? withUnread(row, counts.data) : row)));
  }

  return getUserToken;
}
