/*
 * Serves the levels of a game's server tree and the nodes below one parent, for a picker that
 * descends step by step.
 */
import { LevelType, routesApi } from '#/core/api/game/routes';
import { serve } from '#/sandbox/gateway/handlers';
import { toText } from '#/sandbox/gateway/params';
import { gameOf, nodesUnder } from '#/sandbox/world/catalogue/lookups';

export const gameRoutes = serve(routesApi, {
  levels: (params) => gameOf(toText(params, 'gameId'))?.levels ?? [],

  nodes: (params) => {
    const parentId = toText(params, 'parentId');
    const GameOther = nodesUnder(parentId);
    // The first child decides the level for the whole list, so siblings must share one. Without
    // children the answer falls back to `LevelType.None`.
    const level = gameOf(parentId)?.levels.find((each) => each.LevelType === GameOther[0]?.CurrentLevelType);
    return { LevelType: level?.LevelType ?? LevelType.None, RouteName: level?.RouteName ?? '', GameOther };
  },
});
