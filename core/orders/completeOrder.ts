import { type GameInfoListEntry, gameInfoApi } from '#/core/api/game/gameInfo';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { OrderDealType } from '#/core/api/order/codes';
import type { OrderGoodsLine, OrderRecord } from '#/core/api/order/orders';
import { ALL_SERVERS } from '#/core/goods/shopSummary';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

export interface CompletedLine extends OrderGoodsLine {
  /** The servers and the goods type. */
  route: string;
  icon?: string;
  /** The game and its servers. */
  countRoutes: string;
}

/** An order with the names that its ids stand for. The order's own names are those of its last line. */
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

/** The points in which the screens word an order differently. */
interface Wording {
  route?(servers: string, goodsType: string): string;
  /** Reads the top goods type's `IsAll`. */
  coversAllServers?(isAll: number | undefined): boolean;
}

const pathOf = (records: { Name?: string }[] | undefined) => records?.map(({ Name }) => Name).join('/') ?? '';

export function namesOf(
  entry: GameInfoListEntry | undefined,
  { coversAllServers = (isAll) => isAll !== 0 }: Wording = {},
) {
  const topType = entry?.GoodsType?.[0];
  const allServers = topType && coversAllServers(topType.IsAll) ? ALL_SERVERS : '';
  return {
    gameId: entry?.GameInfo?.Id ?? '',
    gameName: entry?.GameInfo?.Name ?? '',
    gameType: pathOf(entry?.GoodsType),
    gameOtherStr: pathOf(entry?.GameOther) || allServers,
    gameGoodsTypeStr: topType?.Id ?? '',
    isGameIcom: topType?.Property === GoodsTypeProperty.Coins,
  };
}

const usualRoute = (servers: string, goodsType: string) => (servers ? `${servers}/${goodsType}` : goodsType);

/** Entry i describes goods line i. */
export function withGameInfo(
  order: OrderRecord,
  entries: (GameInfoListEntry | undefined)[],
  wording: Wording = {},
): CompletedOrder {
  const { route = usualRoute } = wording;
  const Goods = (order.Goods ?? []).map((line, index) => {
    const entry = entries[index];
    const { gameName, gameOtherStr, gameType } = namesOf(entry, wording);
    const servers = pathOf(entry?.GameOther);
    return {
      ...line,
      route: route(gameOtherStr, gameType),
      icon: entry?.GameInfo?.Icon,
      countRoutes: servers ? `${gameName}/${servers}` : gameName,
    };
  });
  const names = namesOf(entries.findLast(Boolean), wording);
  const pieces = Goods.reduce((sum, { GoodsCount }) => sum + (Math.trunc(Number(GoodsCount)) || 0), 0);
  return {
    ...order,
    ...names,
    Goods,
    DealType: Goods[0]?.DealType ?? (0 as number),
    NumberDescription: names.isGameIcom ? order.NumberDescription : `${pieces}件`,
  };
}

/** What the game service is asked about goods lines, one entry for each. */
export const gameSearchesOf = (
  lines: readonly Pick<OrderGoodsLine, 'LastOtherId' | 'ShopType'>[] | undefined,
) => (lines ?? []).map(({ LastOtherId, ShopType }) => ({ LastId: LastOtherId, GoodsTypeId: ShopType }));

/** Asks for the game information of every goods line. A failure has been shown. */
export async function completeOrder(order: OrderRecord, wording?: Wording): Promise<Outcome<CompletedOrder>> {
  const entries = await call(gameInfoApi.entries, gameSearchesOf(order.Goods));
  return entries.ok ? { ok: true, data: withGameInfo(order, entries.data ?? [], wording) } : entries;
}
