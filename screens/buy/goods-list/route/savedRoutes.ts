import type { RouteNode } from '#/core/api/game/routes';
import { storage } from '#/core/platform/storage';
import type { AppliedRoute } from './appliedRoute';

const KEY = 'gameListNew';

interface SavedGameRoute {
  gameId: string | number;
  GameName?: string;
  LastId: string;
  GameRoute: RouteNode[];
  gameServeName: string;
  isLastLy: boolean;
}

async function readAll() {
  const list = await storage.getJson<(SavedGameRoute | null)[]>(KEY);
  return Array.isArray(list) ? list.filter((entry) => entry !== null) : [];
}

const isOf = (gameId: string) => (entry: SavedGameRoute) => String(entry.gameId) === gameId;

/** The route last confirmed for a game. */
export async function queryLocalStorage(gameId: string): Promise<AppliedRoute | undefined> {
  const saved = (await readAll()).find(isOf(gameId));
  if (!saved?.LastId || !Array.isArray(saved.GameRoute)) return undefined;
  return {
    gameServeSelectedRoute: saved.GameRoute.filter(Boolean),
    lastId: saved.LastId,
    serverTitle: saved.gameServeName ?? '',
    isSelectedServe: Boolean(saved.isLastLy),
  };
}

export async function saveRoute(gameId: string, GameName: string | undefined, route: AppliedRoute) {
  const list = await readAll();
  const position = list.findIndex(isOf(gameId));
  list[position < 0 ? list.length : position] = {
    gameId,
    GameName,
    LastId: route.lastId,
    GameRoute: route.gameServeSelectedRoute,
    gameServeName: route.serverTitle,
    isLastLy: route.isSelectedServe,
  };
  await storage.setJson(KEY, list);
}

export async function forgetRoute(gameId: string) {
  const list = await readAll();
  const others = list.filter((entry) => !isOf(gameId)(entry));
  if (others.length < list.length) await storage.setJson(KEY, others);
}
