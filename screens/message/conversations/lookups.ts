/** The records that a page of rows is joined with: one request of each kind. */

import type { AfterSaleServiceInfo } from '#/core/api/consult/serviceInfo';
import type { GameInfoSearch } from '#/core/api/game/gameInfo';
import { chatApi } from '#/core/api/imservice/chat';
import { conversationsApi } from '#/core/api/imservice/conversations';
import { afterSalesOrdersApi } from '#/core/api/order/afterSalesOrders';
import { orderChatApi } from '#/core/api/order/orderChat';
import { findGames, gameAt } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { groupIdsOf, type TradeRow } from './rules';

/** Asks only when there is something to ask about. An answer without a list is an empty one. */
export async function lookUp<Key, Found>(
  keys: Key[],
  ask: (keys: Key[]) => Promise<Outcome<Found[] | null>>,
): Promise<Outcome<Found[]>> {
  if (keys.length === 0) return { ok: true, data: [] };
  const answer = await ask(keys);
  if (!answer.ok) return answer;
  return { ok: true, data: Array.isArray(answer.data) ? answer.data.filter(Boolean) : [] };
}

/** Gives the rows with their games, or without when that has failed. */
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
  getUserToken: () => Promise<string | undefined>,
  BusinessId: string | undefined,
  options: CallOptions,
) {
  return lookUp(rows.flatMap(groupIdsOf), async (GroupIdList) => {
    const UserToken = await getUserToken();
    return UserToken ? call(chatApi.unread, { GroupIdList, UserToken, BusinessId }, options) : NO_ANSWER;
  });
}
