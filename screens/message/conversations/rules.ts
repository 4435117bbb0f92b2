import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { GroupUnreadCount } from '#/core/api/imservice/chat';
import type { ChatGroupType, ChatMessage, GroupIdModel } from '#/core/api/imservice/chatMessage';
import type { RecentMessage } from '#/core/api/imservice/conversations';
import { CurrentRole } from '#/core/api/order/codes';

const ROLE_WORDS: Record<number, string> = { [CurrentRole.Buyer]: '买家', [CurrentRole.Seller]: '卖家' };

/** "买家" or "卖家", which is also that side's nickname in messages. */
export const roleWord = (role: number | undefined) => ROLE_WORDS[role ?? 0] ?? '';

/** A stable sort, newest first. The services' time texts sort correctly as texts. Rows without a time go last. */
export function newestFirst<Row>(rows: readonly Row[], timeOf: (row: Row) => string | undefined) {
  const stamp = (row: Row) =>
    String(timeOf(row) ?? '')
      .slice(0, 19)
      .replace('T', ' ');
  return [...rows].sort((a, b) => Number(stamp(a) < stamp(b)) - Number(stamp(a) > stamp(b)));
}

/** A row of the order chat lists or of the after-sale list. */
export interface TradeRow extends RecentMessage {
  Id: string;
  /** The type of the group with the latest message, which a press opens. */
  GroupType?: ChatGroupType;
  LastId?: string;
  groupIdModels?: GroupIdModel[];
  UnreadNum?: number;
  gameInfo?: GameInfoListEntry;
}

/** Fields that such a row can do without. If their request fails, the old values stay. */
export const TRADE_ADDITIONS = ['gameInfo', 'Msg', 'MsgTime', 'UnreadNum'] as const;

/** The fields of a case's row that come from its order. */
export const CASE_ADDITIONS = ['GoodsTitle', 'GoodsPrice', 'OrderType'] as const;

export const groupIdsOf = ({ groupIdModels }: TradeRow) =>
  (groupIdModels ?? []).map(({ GroupId }) => GroupId);

/** Shows a pushed message as the last of its order or case. Counts it as unread, unless the viewer's side wrote it. */
export function withLastMessage<Row extends TradeRow>(
  row: Row,
  message: ChatMessage,
  role: number | undefined,
): Row {
  const { BusinessCode, Content, CreateDate, SendNickname, GroupType = row.GroupType } = message;
  if (row.Id !== BusinessCode || !Content || !CreateDate) return row;
  const UnreadNum = (row.UnreadNum ?? 0) + (SendNickname === roleWord(role) ? 0 : 1);
  return { ...row, Msg: Content, MsgTime: CreateDate, GroupType, UnreadNum };
}

export const unreadIn = (groupIds: readonly string[], counts: readonly GroupUnreadCount[]) =>
  counts
    .filter(({ GroupId }) => groupIds.includes(GroupId))
    .reduce((total, { MsgCount }) => total + (Number(MsgCount) || 0), 0);

export function withUnread<Row extends TradeRow>(row: Row, counts: readonly GroupUnreadCount[]): Row {
  const UnreadNum = unreadIn(groupIdsOf(row), counts);
  return UnreadNum === row.UnreadNum ? row : { ...row, UnreadNum };
}
