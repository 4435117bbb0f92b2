import type { RouteNode } from '#/core/api/game/routes';
import { gameRecords } from '#/screens/buy/query/gameRecords';
import type { AppliedRoute } from './appliedRoute';

interface SavedGameRoute {
  gameId: string | number;
  GameName?: string;
  LastId: string;
  GameRoute: RouteNode[];
  gameServeName: string;
  isLastLy: boolean;
}

const records = gameRecords<SavedGameRoute>('gameListNew');

/** The route last confirmed for a game. */
export async function queryLocalStorage(gameId: string): Promise<AppliedRoute | undefined> {
  const saved = await records.find(gameId);
  if (!saved?.LastId || !Array.isArray(saved.GameRoute)) return undefined;
  return {
    gameServeSelectedRoute: saved.GameRoute.filter(Boolean),
    lastId: saved.LastId,
    serverTitle: saved.gameServeName ?? '',
    isSelectedServe: Boolean(saved.isLastLy),
  };
}

export const saveRoute = (gameId: string, GameName: string | undefined, route: AppliedRoute) =>
  records.save({
    gameId,
    GameName,
    LastId: route.lastId,
    GameRoute: route.gameServeSelectedRoute,
    gameServeName: route.serverTitle,
    isLastLy: route.isSelectedServe,
  });

export const forgetRoute = records.remove;
