// Finds the goods types and places that a link names in a game's catalogue.
import { type GameGoodsType, goodsTypesApi } from '#/core/api/game/goodsTypes';
import { type RouteNode, routesApi } from '#/core/api/game/routes';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

/** The goods types of a game, or the child types of a goods type. */
export async function loadGoodsTypes(
  parentId: string,
  options?: CallOptions,
): Promise<Outcome<GameGoodsType[]>> {
  const answer = await call(goodsTypesApi.list, { parentId }, options);
  return answer.ok ? { ok: true, data: answer.data?.GameGoodsType ?? [] } : answer;
}

export const identified = (types: GameGoodsType[] | null, identify: string | undefined) =>
  identify ? types?.find((type) => String(type.Identtify) === identify) : undefined;

/** Finds the places that a link names, from the game down. Stops at the first that is unknown or fails to load. */
export async function getUrlGameRouteInfo(
  gameId: string,
  identifies: string[],
  isCurrent: () => boolean,
  options?: CallOptions,
) {
  const steps: { node: RouteNode; position: number }[] = [];
  for (const identify of identifies) {
    if (!isCurrent()) break;
    const level = await call(routesApi.nodes, { ParentId: steps.at(-1)?.node.Id ?? gameId }, options);
    if (!level.ok) return { steps, hasFailed: true };
    const nodes = level.data?.GameOther ?? [];
    const position = nodes.findIndex((each) => String(each.Identify) === identify);
    const node = nodes[position];
    if (!node?.Id) break;
    steps.push({ node: { ...node, CurrentLevelType: level.data.LevelType }, position });
  }
  return { steps, hasFailed: false };
}
