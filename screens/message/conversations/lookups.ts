/** Loads further data for a page of conversations, with one request for each kind of data. */

import type { AfterSaleServiceInfo } from '#/core/api/consult/serviceInfo';
import type { GameInfoSearch } from '#/core/api/game/gameInfo';
import { chatApi } from '#/core/api/imservice/chat';
import { conversationsApi } from '#/core/api/imservice/conversations';
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { orderChatApi } from '#/core/api/order/orderChat';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { groupIdsOf, type TradeRow } from './rules';

/** Sends no request if `keys` is empty. An answer without a list counts as an empty list. */
export async function lookUp<Key, Found>(
  keys: Key[],
  ask: (keys: Key[]) => Promise<Outcome<Found[] | null>>,
): Promise<Outcome<Found[]>> {
  if (keys.length === 0) return { ok: true, data: [] };
  const answer = await ask(keys);
  if (!answer.ok) return answer;
  return { ok: true, data: Array.isArray(answer.data) ? answer.data.filter(Boolean) : [] };
}

/** Returns the rows with their games, or without them if that request failed. */
export async function withGames<Row extends Partial<GameInfoSearch> & { GoodsType?: string }>(
  rows: readonly Row[],
  options?: CallOptions,
) {
  const games = await findGames(
    rows.flatMap(({ LastId, GoodsType }) => (LastId ? [{ LastId, GoodsTypeId: GoodsType }] : [])),
    options,
  );
  const known = games.ok ? games.data : [];
  return {
    rows: rows.map((row) => ({ ...row, gameInfo: gameAt(known, row.LastId) })),
    additions: [games],
  };
}

export const getOrderInfos = (ids: string[], options: CallOptions) =>
  lookUp(ids, (orderIds) => call(orderChatApi.orderInfos, { orderIds }, options));

export const getAfterSalesOrderList = (cases: readonly AfterSaleServiceInfo[], options: CallOptions) =>
  lookUp(
    cases.map(({ OrderId }) => OrderId),
    (ids) => call(afterSalesOrdersApi.list, ids, options),
  );

export const getRecentMsg = (rows: readonly TradeRow[], BusinessId: string, options: CallOptions) =>
  lookUp(
    rows.map(({ Id }) => Id),
    (BusinessCodes) => call(conversationsApi.recentMessages, { BusinessId, BusinessCodes }, options),
  );

export async function getMsgUnreadCount(
  rows: readonly TradeRow[],
  getUserToken: () => Promise<Outcome<string>>,
  BusinessId: string | undefined,
  options: CallOptions,
) {
  return lookUp(rows.flatMap(groupIdsOf), async (GroupIdList) => {
    const token = await getUserToken();
    if (!token.ok) return token;
    return call(chatApi.unread, { GroupIdList, UserToken: token.data, BusinessId }, options);
  });
}
