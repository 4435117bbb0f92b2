import { type InquiryGoods, preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { chatApi } from '#/core/api/imservice/chat';
import { type ChatMessage, ChatMessageType, ChatUserType, READ } from '#/core/api/imservice/chatMessage';
import type { DialogEntry } from '#/core/api/imservice/hub';
import { BeforeSaleBusinessID } from '#/core/constants/settings';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { readContent } from '#/screens/message/chat/content';
import { withGames } from '#/screens/message/conversations/lookups';
import { newestFirst } from '#/screens/message/conversations/rules';

/** A dialog entry of the hub, merged with its goods and then with its group. */
export type PreSaleDialogRow = DialogEntry & InquiryGoods & { GroupId: string; userMark?: string };

export const byChangeTime = (rows: readonly PreSaleDialogRow[]) => newestFirst(rows, (row) => row.ChangeTime);

async function withPicture(row: PreSaleDialogRow, options?: CallOptions) {
  if (row.ShopPicture) return row;
  const { rows } = await withGames([row], options);
  const game = rows[0]?.gameInfo?.GameInfo;
  return { ...row, ShopPicture: game?.ShopImageUrl || game?.Icon };
}

/** The row of an entry; null if the viewer is the seller and nobody has asked anything yet. */
export async function loadDialogRow(
  entry: PreSaleDialogRow,
  options?: CallOptions,
): Promise<Outcome<PreSaleDialogRow | null>> {
  const GroupIds = [{ GroupType: entry.GroupType, ShopNo: entry.BusinessCode }];
  const goods = await call(preSalesChatApi.rows, { GroupIds }, options);
  if (!goods.ok) return goods;
  const row = await withPicture({ ...entry, ...goods.data?.[0] }, options);
  const query = { GroupId: [entry.GroupId], BusinessId: BeforeSaleBusinessID };
  const groups = await call(chatApi.groupInfos, query, options);
  if (!groups.ok) return groups;

  const group = groups.data?.[0];
  const own = group?.Members?.findLast(({ IsUser }) => IsUser);
  const merged = { ...row, ...group, userMark: own?.UserMark };
  const hadNoQuestion = !row.LastContent || readContent(row.LastContent)?.Type === ChatMessageType.Notice;
  const isUnasked = own?.UserType === ChatUserType.Seller && merged.LastContent === '' && hadNoQuestion;
  return { ok: true, data: isUnasked ? null : merged };
}

/** A row after a live message of its group. */
export function withLiveMessage(
  row: PreSaleDialogRow,
  { Content, CreateDate, SenderMark, State }: ChatMessage,
) {
  const isOwn = SenderMark === row.userMark;
  if (!Content) return isOwn && State === READ ? { ...row, UnreadMsgCount: 0 } : row;
  const written = { ...row, LastContent: Content, ChangeTime: CreateDate };
  return isOwn ? written : { ...written, IsOnline: true, UnreadMsgCount: (row.UnreadMsgCount ?? 0) + 1 };
}
