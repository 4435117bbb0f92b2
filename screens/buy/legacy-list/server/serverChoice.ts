// The route that filters the list, and its storage from one visit to the next.
import type { LevelType } from '#/core/api/game/routes';
import { gameRecords } from '#/screens/buy/query/gameRecords';

/** What is chosen at one level of a route. */
export interface RouteChoice {
  /** Empty for "不限", which stands for any. */
  Id: string;
  Name: string;
  /** The option's index in its list; `true` if the choice came with a goods row. */
  selected: number | true;
  /** The index of its level. */
  position?: number;
  LevelType?: LevelType;
  Identify?: string;
}

export interface ServerChoice {
  /** Top level first. */
  gameServeSelectedRoute: readonly RouteChoice[];
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  gameServeName: string;
  /** Whether the route reaches the last level. */
  isSelectedServe: boolean;
  /** The picker's active level when the route was confirmed. */
  gameSelectedIndex: number;
}

const NO_SERVER_LABEL = '游戏区服';

export function serverChoiceOf(
  gameId: string,
  route: readonly RouteChoice[],
  isSelectedServe: boolean,
): ServerChoice {
  const last = route.at(-1);
  return {
    gameServeSelectedRoute: route,
    lastId: last?.Id ?? gameId,
    gameServeName: last?.Name ?? NO_SERVER_LABEL,
    isSelectedServe,
    gameSelectedIndex: 0,
  };
}

interface SavedChoice extends Omit<ServerChoice, 'gameServeSelectedRoute' | 'lastId'> {
  gameId: string | number;
  GameName?: string;
  /** Despite its name, the id of the last chosen region or server. */
  isLastLy: string;
  GameRoute: readonly RouteChoice[];
}

const records = gameRecords<SavedChoice>('gameList');

export async function queryLocalStorage(gameId: string): Promise<ServerChoice | undefined> {
  const saved = await records.find(gameId);
  if (!saved?.isLastLy || !Array.isArray(saved.GameRoute)) return undefined;
  return {
    gameServeSelectedRoute: saved.GameRoute.filter(Boolean),
    lastId: saved.isLastLy,
    gameServeName: saved.gameServeName ?? NO_SERVER_LABEL,
    isSelectedServe: Boolean(saved.isSelectedServe),
    gameSelectedIndex: saved.gameSelectedIndex ?? 0,
  };
}

export function setLocalStorage(gameId: string, GameName: string | undefined, choice: ServerChoice) {
  const { gameServeSelectedRoute: GameRoute, lastId: isLastLy, ...rest } = choice;
  return records.save({ gameId, GameName, isLastLy, GameRoute, ...rest });
}

export const removeLocalStorage = records.remove;
