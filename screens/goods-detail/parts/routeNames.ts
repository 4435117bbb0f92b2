import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { ALL_SERVERS } from '#/core/goods/shopSummary';

/** The names of a route. Goods without one are valid everywhere, unless their type says that they are not. */
export function routeNames({ GameOther, GoodsType }: GameInfoListEntry) {
  if (GameOther?.length) return GameOther.map(({ Name }) => Name);
  return GoodsType?.[0]?.IsAll === 0 ? [] : [ALL_SERVERS];
}
