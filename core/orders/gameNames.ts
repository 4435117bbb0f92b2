import { type GameInfoRow, gameInfoApi } from '#/core/api/game/gameInfo';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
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
type AllServersRule = (IsAll: number) => boolean;

const pathOf = (levels?: { Name?: string }[]) => (levels ?? []).map(({ Name }) => Name).join('/');

const entryFor = (line: OrderGoodsLine, entries: readonly GameInfoRow[]) =>
  entries.findLast((entry) => entry?.LastId === line.LastOtherId && entry?.GoodsTypeId === line.ShopType);

function namesOfLine({ LastId, GoodsTypeId, GameInfo: info }: GameInfoRow, isAllServers: AllServersRule) {
  const top = info?.GoodsType?.[0];
  const topAnswers = top && info?.GoodsType?.at(-1)?.Id === GoodsTypeId;
  return {
    icon: info?.GameInfo?.Icon,
    route: pathOf(info?.GameOther) || (isAllServers(top?.IsAll ?? 0) ? '全区全服' : ''),
    lastIdNew: topAnswers ? top.ParentId : LastId,
    GoodsTypeIdNew: topAnswers ? top.Id : GoodsTypeId,
  };
}

export function withGameNames(
  order: OrderRecord,
  entries: readonly GameInfoRow[],
  isAllServers: AllServersRule = (IsAll) => IsAll !== 0,
): NamedOrder {
  const lines = (order.Goods ?? []).map((line) => ({ line, entry: entryFor(line, entries) }));
  const info = lines.findLast(({ entry }) => entry)?.entry?.GameInfo;
  return {
    ...order,
    Goods: lines.map(({ line, entry }) => (entry ? { ...line, ...namesOfLine(entry, isAllServers) } : line)),
    gameName: info?.GameInfo?.Name ?? '',
    gameType: pathOf(info?.GoodsType),
  };
}

/** Names the games, routes and goods types of any number of orders, with one request. */
export async function getGameNames(
  orders: readonly OrderRecord[],
  { isAllServers, quiet }: { isAllServers?: AllServersRule; quiet?: boolean } = {},
): Promise<Outcome<NamedOrder[]>> {
  const GetInfoSearches = orders
    .flatMap(({ Goods }) => Goods ?? [])
    .map(({ LastOtherId, ShopType }) => ({ LastId: LastOtherId, GoodsTypeId: ShopType }));
  const answer = await call(gameInfoApi.rows, { GetInfoSearches }, { quiet });
  if (!answer.ok) return answer;
  return { ok: true, data: orders.map((order) => withGameNames(order, answer.data ?? [], isAllServers)) };
}
