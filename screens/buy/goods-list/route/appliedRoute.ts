import type { RouteNode } from '#/core/api/game/routes';

/** The route that the list is filtered by, as against the one being picked in a panel. */
export interface AppliedRoute {
  /** Top level first. */
  gameServeSelectedRoute: RouteNode[];
  /** The last node, or the game. */
  lastId: string;
  serverTitle: string;
  /** The route reaches the last level. */
  isSelectedServe: boolean;
}

export function appliedRouteOf(
  gameId: string,
  nodes: RouteNode[] = [],
  isSelectedServe = false,
): AppliedRoute {
  const last = nodes.at(-1);
  return {
    gameServeSelectedRoute: nodes,
    lastId: last?.Id ?? gameId,
    serverTitle: last?.Name ?? '',
    isSelectedServe,
  };
}
