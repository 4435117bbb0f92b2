import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { withGames } from '#/screens/message/conversations/lookups';
import { inquiryPicture } from '#/screens/message/conversations/rows';

/** The picture of an inquiry's goods, for a chat that was opened without it. */
export async function loadPicture(
  ShopNo: string,
  GroupType = ChatGroupType.BuyerSeller,
): Promise<Outcome<string | undefined>> {
  const found = await call(preSalesChatApi.rows, { GroupIds: [{ ShopNo, GroupType }] });
  const goods = found.ok ? found.data?.[0] : undefined;
  if (!goods) return found.ok ? { ok: true, data: undefined } : found;
  const [named = goods] = goods.ShopPicture ? [] : (await withGames([goods])).rows;
  return { ok: true, data: inquiryPicture(named) };
}
