import type { GameInfoRow } from '#/core/api/game/gameInfo';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
import { type EverywhereRule, placeNamesOf } from '#/core/catalogue/placeNames';
import { gameSearchesOf, withGameInfo } from '#/core/orders/completeOrder';
import { answerFor, findGames, isSameId } from '#/core/queries/gameInfo';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

export interface NamedGoodsLine extends OrderGoodsLine {
  route?: string;
  icon?: string;
  /** Insurance is configured under these two: the node above the top goods type, and that type. */
  lastIdNew?: string;
  GoodsTypeIdNew?: string;
}

/** An order with what the game service knows about its goods. Goods that the service doesn't know have no names. */
export interface NamedOrder extends Omit<OrderRecord, 'Goods'> {
  Goods: NamedGoodsLine[];
  gameName?: string;
  gameType?: string;
}

function insuredUnder({ LastOtherId, ShopType }: OrderGoodsLine, { GameInfo }: GameInfoRow) {
  const top = GameInfo?.GoodsType?.[0];
  return top && isSameId(GameInfo?.GoodsType?.at(-1)?.Id, ShopType)
    ? { lastIdNew: top.ParentId, GoodsTypeIdNew: top.Id }
    : { lastIdNew: LastOtherId, GoodsTypeIdNew: ShopType };
}

export function withGameNames(
  order: OrderRecord,
  rows: readonly GameInfoRow[],
  isEverywhere?: EverywhereRule,
): NamedOrder {
  const { Goods, gameName, gameType } = withGameInfo(order, rows);
  const lines = Goods.map((line) => {
    const row = answerFor(rows, line.LastOtherId, line.ShopType);
    const route = placeNamesOf(row?.GameInfo, isEverywhere).route.join('/');
    return { ...line, route, ...(row && insuredUnder(line, row)) };
  });
  return { ...order, Goods: lines, gameName, gameType };
}

/** Names the games, routes and goods types of any number of orders, with one request. */
export async function getGameNames(
  orders: readonly OrderRecord[],
  { isEverywhere, ...options }: CallOptions & { isEverywhere?: EverywhereRule } = {},
): Promise<Outcome<NamedOrder[]>> {
  const found = await findGames(
    orders.flatMap(({ Goods }) => gameSearchesOf(Goods)),
    options,
  );
  return found.ok
    ? { ok: true, data: orders.map((order) => withGameNames(order, found.data, isEverywhere)) }
    : found;
}
