import {
  type GameInfoListEntry,
  type GameInfoRow,
  type GameInfoSearch,
  gameInfoApi,
} from '#/core/api/game/gameInfo';
import { interworkingApi } from '#/core/api/game/interworking';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

interface Asking extends CallOptions {
  IsRedis?: boolean;
}

/** What the catalogue knows of the places that goods are filed under. `gameOf` reads the answer. */
export async function findGames(
  GetInfoSearches: GameInfoSearch[],
  { IsRedis, ...options }: Asking = {},
): Promise<Outcome<GameInfoRow[]>> {
  if (GetInfoSearches.length === 0) return { ok: true, data: [] };
  const answer = await call(gameInfoApi.rows, { GetInfoSearches, IsRedis }, options);
  if (!answer.ok) return answer;
  return { ok: true, data: Array.isArray(answer.data) ? answer.data.filter(Boolean) : [] };
}

/** As `findGames`, from the endpoint that answers without the ids, in the order of the searches. */
export async function findGamesInOrder(
  searches: GameInfoSearch[],
  options?: CallOptions,
): Promise<Outcome<GameInfoRow[]>> {
  if (searches.length === 0) return { ok: true, data: [] };
  const answer = await call(gameInfoApi.entries, searches, options);
  if (!answer.ok) return answer;
  return { ok: true, data: searches.map((search, i) => ({ ...search, GameInfo: answer.data?.[i] })) };
}

/** Compares two ids. A service may write an id as a number, and a missing id as null or as an empty text. */
export const isSameId = (one: string | undefined, other: string | undefined) =>
  String(one ?? '') === String(other ?? '');

/** The answer to the search for these ids. */
export const answerFor = (rows: readonly GameInfoRow[], LastId?: string, GoodsTypeId?: string) =>
  rows.findLast((row) => isSameId(row.LastId, LastId) && isSameId(row.GoodsTypeId, GoodsTypeId));

export const gameOf = (...search: Parameters<typeof answerFor>) => answerFor(...search)?.GameInfo;

/** As `gameOf`, where the goods type makes no difference. */
export const gameAt = (rows: readonly GameInfoRow[], LastId: string | undefined) =>
  rows.findLast((row) => isSameId(row.LastId, LastId))?.GameInfo;

export function flattenGameInfo({ GameInfo: entry }: GameInfoRow) {
  const game = entry?.GameInfo;
  const nodes = entry?.GameOther ?? [];
  const firstType = entry?.GoodsType?.[0];
  const lastType = entry?.GoodsType?.at(-1);
  const names = placeNamesOf(entry);

  return {
    gameId: game?.Id ?? '',
    gameName: names.game,
    gameType: game?.Type ?? '',
    imgInfo: game?.Icon ?? '',
    shopImgInfo: game?.ShopImageUrl ?? '',
    /** The game and its route. */
    areaInfo: [names.game, ...names.servers].filter(Boolean).join('/'),
    /** The route alone, with a gap for a node that has no name. */
    gameArea: nodes.map(({ Name }) => Name).join('/'),
    lastId: nodes.at(-1)?.Id ?? game?.Id ?? '',
    goodsTypeInfo: names.types.join('/'),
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

/** What was found, flattened and as received. A refusal is not shown. */
export async function getGameInfo(
  searches: GameInfoSearch[],
  isRedis?: boolean | '',
  options?: CallOptions,
): Promise<Outcome<{ list: FlatGameInfo[]; rows: GameInfoRow[] }>> {
  const found = await findGames(searches, { ...options, IsRedis: isRedis === '' || isRedis, quiet: true });
  return found.ok ? { ok: true, data: { list: found.data.map(flattenGameInfo), rows: found.data } } : found;
}

/**
 * Adds the catalogue's names to a page of rows, with one request. A row that the catalogue does not know gets an empty
 * entry. So do all rows after a failure, which has been shown.
 */
export async function joinGameInfo<Row extends { LastId: string; GoodsType?: string }, Joined>(
  rows: readonly Row[],
  join: (row: Row, entry: GameInfoListEntry) => Joined,
  options?: CallOptions,
) {
  const searches = rows.map(({ LastId, GoodsType }) => ({ LastId, GoodsTypeId: GoodsType }));
  const found = await findGames(searches, options);
  const known = found.ok ? found.data : [];
  return {
    rows: rows.map((row) => join(row, gameOf(known, row.LastId, row.GoodsType) ?? {})),
    additions: [found],
  };
}

/** The servers that trade together with the given one. */
export const getGameInterworking = (LastId: string, GoodsTypeId: string, options?: CallOptions) =>
  call(interworkingApi.servers, { LastId, GoodsTypeId }, options);
