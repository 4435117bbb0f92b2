import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { inquiryPicture } from '#/screens/message/conversations/rows';

/** The picture of an inquiry's goods, for a chat that was opened without it. */
export async function loadPicture(
  options: CallOptions,
  ShopNo: string,
  GroupType = ChatGroupType.BuyerSeller,
): Promise<Outcome<string | undefined>> {
  const found = await call(preSalesChatApi.rows, { GroupIds: [{ ShopNo, GroupType }] }, options);
  if (!found.ok) return found;
  const { LastId = '', ...goods } = found.data?.[0] ?? {};
  if (goods.ShopPicture || !LastId) return { ok: true, data: inquiryPicture(goods) };
  const games = await findGames([{ LastId }], options);
  return games.ok ? { ok: true, data: inquiryPicture({ gameInfo: gameAt(games.data, LastId) }) } : games;
}
