import type { RouteNode } from '#/core/api/game/routes';

/** The route that the list is filtered by, unlike the one being picked in a panel. */
export interface AppliedRoute {
  /** Top level first. */
  gameServeSelectedRoute: RouteNode[];
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  serverTitle: string;
  /** Whether the route reaches the last level. */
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
