import {
  type GameInfoListEntry,
  type GameInfoRow,
  type GameInfoSearch,
  gameInfoApi,
} from '#/core/api/game/gameInfo';
import { interworkingApi } from '#/core/api/game/interworking';
import { ALL_SERVERS } from '#/core/goods/shopSummary';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

const namesOf = (records: { Name?: string }[]) => records.map(({ Name }) => Name ?? '');
const joinFilled = (names: string[]) => names.filter(Boolean).join('/');

export function flattenGameInfo({ GameInfo: entry }: GameInfoRow) {
  const game = entry?.GameInfo;
  const nodes = entry?.GameOther ?? [];
  const types = entry?.GoodsType ?? [];
  const firstType = types[0];
  const lastType = types.at(-1);
  const gameName = game?.Name ?? '';

  return {
    gameId: game?.Id ?? '',
    gameName,
    gameType: game?.Type ?? '',
    imgInfo: game?.Icon ?? '',
    shopImgInfo: game?.ShopImageUrl ?? '',
    /** The game and its route. */
    areaInfo: joinFilled([gameName, ...namesOf(nodes)]),
    /** The route alone. */
    gameArea: namesOf(nodes).join('/'),
    lastId: nodes.at(-1)?.Id ?? game?.Id ?? '',
    goodsTypeInfo: joinFilled(namesOf(types)),
    goodsTypeId: lastType?.Id ?? '',
    GoodsTypeLastId: firstType?.Id ?? '',
    shopTypeLastId: firstType?.ParentId ?? '',
    property: firstType?.Property ?? '',
    IsAll: lastType?.IsAll ?? 0,
    /** The game is under maintenance. */
    isWh: game ? game.IsClose : ('' as const),
    CanTrade: game ? game.CanTrade : ('' as const),
    isClose: Boolean(game && (game.IsClose || firstType?.IsClose)) || nodes.some((node) => node.IsClose),
  };
}

export type FlatGameInfo = ReturnType<typeof flattenGameInfo>;

/** The names that belong to each search, flattened and as received. A refusal gives null and is not shown. */
export async function getGameInfo(searches: GameInfoSearch[], isRedis?: boolean | '') {
  const body = { GetInfoSearches: searches, IsRedis: isRedis === '' ? true : isRedis };
  const rows = dataOrNull(await call(gameInfoApi.rows, body, { quiet: true }));
  if (!Array.isArray(rows)) return null;
  const list: FlatGameInfo[] = rows.map((row) => flattenGameInfo(row ?? {}));
  return { list, rows };
}

/**
 * Names a page of rows with one request. A row that the catalogue does not know is joined with an empty entry.
 * Null after a failure, which has been shown.
 */
export async function joinGameInfo<Row extends { LastId: string; GoodsType?: string }, Joined>(
  rows: readonly Row[],
  join: (row: Row, entry: GameInfoListEntry) => Joined,
) {
  if (rows.length === 0) return [];
  const GetInfoSearches = rows.map(({ LastId, GoodsType }) => ({ LastId, GoodsTypeId: GoodsType }));
  const answers = await call(gameInfoApi.rows, { GetInfoSearches });
  if (!answers.ok) return null;

  // An id may come back as a number.
  const entries = new Map(
    answers.data?.map((each) => [`${each?.LastId} ${each?.GoodsTypeId}`, each?.GameInfo]),
  );
  return rows.map((row) => join(row, entries.get(`${row.LastId} ${row.GoodsType}`) ?? {}));
}

/** The route's names; without a route, whether the goods are valid on every server. */
export function routeNameOf({ GameOther, GoodsType }: GameInfoListEntry) {
  if (GameOther?.length) return GameOther.map(({ Name }) => Name).join('/');
  // It can also come as a boolean.
  return GoodsType?.[0] && Number(GoodsType[0].IsAll) !== 0 ? ALL_SERVERS : '';
}

/** A merchant's business category in words: the route and the goods types, after the game's name if it is wanted. */
export function categoryNameOf(entry: GameInfoListEntry, { withGame = false } = {}) {
  const route = routeNameOf(entry);
  return [
    ...(withGame ? [entry.GameInfo?.Name ?? ''] : []),
    ...(route ? [route] : []),
    ...namesOf(entry.GoodsType ?? []),
  ].join('/');
}

/** The servers that trade together with the given one; null after a failure, which has been shown. */
export async function getGameInterworking(LastId: string, GoodsTypeId: string) {
  const answer = await call(interworkingApi.servers, { LastId, GoodsTypeId });
  return answer.ok ? (answer.data ?? []) : null;
}
