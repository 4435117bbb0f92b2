import type { GameInfoRow } from '#/core/api/game/gameInfo';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { OrderDealType } from '#/core/api/order/codes';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { findGamesInOrder, gameOf } from '#/core/queries/gameInfo';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

export interface CompletedLine extends OrderGoodsLine {
  /** The servers and the goods type. */
  route: string;
  icon?: string;
  /** The game and its servers. */
  countRoutes: string;
}

/** An order with the names that its ids stand for. The order's own names are those of its last goods line. */
export interface CompletedOrder extends OrderRecord {
  Goods: CompletedLine[];
  DealType: OrderDealType;
  gameId: string;
  gameName: string;
  /** The goods type's names. */
  gameType: string;
  /** The servers' names. */
  gameOtherStr: string;
  /** The id of the top goods type. */
  gameGoodsTypeStr: string;
  /** The goods are game coins. */
  isGameIcom: boolean;
}

/** Without `rows`, the order can be shown, but has no names. */
export function withGameInfo(order: OrderRecord, rows: readonly GameInfoRow[]): CompletedOrder {
  const lines = order.Goods ?? [];
  const entries = lines.map(({ LastOtherId, ShopType }) => gameOf(rows, LastOtherId, ShopType));
  const Goods = lines.map((line, index) => {
    const { game, servers, route, types } = placeNamesOf(entries[index]);
    return {
      ...line,
      route: [...route, ...types].join('/'),
      icon: entries[index]?.GameInfo?.Icon,
      countRoutes: [game, ...servers].join('/'),
    };
  });
  const last = entries.findLast(Boolean);
  const names = placeNamesOf(last);
  const topType = last?.GoodsType?.[0];
  const isGameIcom = topType?.Property === GoodsTypeProperty.Coins;
  const pieces = Goods.reduce((sum, { GoodsCount }) => sum + (Math.trunc(Number(GoodsCount)) || 0), 0);
  const counted = `${pieces}件`;
  return {
    ...order,
    Goods,
    DealType: Goods[0]?.DealType ?? (0 as number),
    gameId: last?.GameInfo?.Id ?? '',
    gameName: names.game,
    gameType: names.types.join('/'),
    gameOtherStr: names.route.join('/'),
    gameGoodsTypeStr: topType?.Id ?? '',
    isGameIcom,
    // Only the service can tell how many coins there are.
    NumberDescription: isGameIcom || !last ? (order.NumberDescription ?? counted) : counted,
  };
}

/** What the game service is asked about goods lines, one entry for each. */
export const gameSearchesOf = (
  lines: readonly Pick<OrderGoodsLine, 'LastOtherId' | 'ShopType'>[] | undefined,
) => (lines ?? []).map(({ LastOtherId, ShopType }) => ({ LastId: LastOtherId, GoodsTypeId: ShopType }));

/** Asks for the game information of every goods line. A failure has been shown, unless the options say otherwise. */
export async function completeOrder(
  order: OrderRecord,
  options?: CallOptions,
): Promise<Outcome<CompletedOrder>> {
  const found = await findGamesInOrder(gameSearchesOf(order.Goods), options);
  return found.ok ? { ok: true, data: withGameInfo(order, found.data) } : found;
}
