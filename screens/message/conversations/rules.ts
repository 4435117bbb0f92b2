import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { GroupUnreadCount } from '#/core/api/imservice/chat';
import type { ChatGroupType, ChatMessage, GroupIdModel } from '#/core/api/imservice/chatMessage';
import type { RecentMessage } from '#/core/api/imservice/conversations';
import { CurrentRole } from '#/core/api/order/codes';

const ROLE_WORDS: Record<number, string> = { [CurrentRole.Buyer]: '买家', [CurrentRole.Seller]: '卖家' };

/** Also the nickname under which that side writes. */
export const roleWord = (role: number | undefined) => ROLE_WORDS[role ?? 0] ?? '';

/** A stable sort by the services' time texts, which order as they read. Rows without one go last. */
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
  /** Of the group last written in, which a press opens. */
  GroupType?: ChatGroupType;
  LastId?: string;
  groupIdModels?: GroupIdModel[];
  UnreadNum?: number;
  gameInfo?: GameInfoListEntry;
}

/** What only adds to such a row. */
export const TRADE_ADDITIONS = ['gameInfo', 'Msg', 'MsgTime', 'UnreadNum'] as const;

/** What the order adds to the row of a case. */
export const CASE_ADDITIONS = ['GoodsTitle', 'GoodsPrice', 'OrderType'] as const;

export const groupIdsOf = ({ groupIdModels }: TradeRow) =>
  (groupIdModels ?? []).map(({ GroupId }) => GroupId);

/** A pushed message becomes the last of its order or case, and is unread unless the viewer's side wrote it. */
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
