import { type GameInfoRow, gameInfoApi } from '#/core/api/game/gameInfo';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
import { gameSearchesOf, withGameInfo } from '#/core/orders/completeOrder';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

export interface NamedGoodsLine extends OrderGoodsLine {
  route?: string;
  icon?: string;
  /** The top goods type and the node above it, which is where insurance is configured. */
  lastIdNew?: string;
  GoodsTypeIdNew?: string;
}

/** An order with what the game service knows of its goods. A line that it does not know stays bare. */
export interface NamedOrder extends Omit<OrderRecord, 'Goods'> {
  Goods: NamedGoodsLine[];
  gameName?: string;
  gameType?: string;
}

/** Whether the `IsAll` of a goods type means that it trades across all servers. */
type AllServersRule = (IsAll: number | undefined) => boolean;

const rowFor = (line: OrderGoodsLine, rows: readonly GameInfoRow[]) =>
  rows.findLast((row) => row?.LastId === line.LastOtherId && row?.GoodsTypeId === line.ShopType);

function insuredUnder({ LastId, GoodsTypeId, GameInfo }: GameInfoRow) {
  const top = GameInfo?.GoodsType?.[0];
  return top && GameInfo?.GoodsType?.at(-1)?.Id === GoodsTypeId
    ? { lastIdNew: top.ParentId, GoodsTypeIdNew: top.Id }
    : { lastIdNew: LastId, GoodsTypeIdNew: GoodsTypeId };
}

export function withGameNames(
  order: OrderRecord,
  rows: readonly GameInfoRow[],
  isAllServers?: AllServersRule,
): NamedOrder {
  const matches = (order.Goods ?? []).map((line) => rowFor(line, rows));
  const { Goods, gameName, gameType } = withGameInfo(
    order,
    matches.map((row) => row?.GameInfo),
    { route: (servers) => servers, coversAllServers: isAllServers },
  );
  const lines = Goods.map((line, index) => ({
    ...line,
    ...(matches[index] && insuredUnder(matches[index])),
  }));
  return { ...order, Goods: lines, gameName, gameType };
}

/** Names the games, routes and goods types of any number of orders, with one request. */
export async function getGameNames(
  orders: readonly OrderRecord[],
  { isAllServers, quiet }: { isAllServers?: AllServersRule; quiet?: boolean } = {},
): Promise<Outcome<NamedOrder[]>> {
  const GetInfoSearches = orders.flatMap(({ Goods }) => gameSearchesOf(Goods));
  const answer = await call(gameInfoApi.rows, { GetInfoSearches }, { quiet });
  if (!answer.ok) return answer;
  return { ok: true, data: orders.map((order) => withGameNames(order, answer.data ?? [], isAllServers)) };
}
