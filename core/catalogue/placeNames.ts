import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import { ALL_SERVERS } from '#/core/goods/shopSummary';

const filled = (records: { Name?: string }[] | undefined) =>
  (records ?? []).flatMap(({ Name }) => Name || []);

/** Decides by the top goods type whether goods without a route are valid on every server. */
export type EverywhereRule = (type: GameGoodsType | undefined) => boolean;

// `IsAll` can also come as a boolean. A missing value counts as true.
const unlessDenied: EverywhereRule = (type) => type !== undefined && Number(type.IsAll ?? 1) !== 0;

/**
 * The names of the goods' game, servers and types. Each screen joins them in its own way. Unknown names are left out.
 */
export function placeNamesOf(entry: GameInfoListEntry | null | undefined, isEverywhere = unlessDenied) {
  const { GameInfo, GameOther, GoodsType } = entry ?? {};
  const servers = filled(GameOther);
  const instead = isEverywhere(GoodsType?.[0]) ? [ALL_SERVERS] : [];
  return {
    game: GameInfo?.Name ?? '',
    /** The names along the server route, top level first. */
    servers,
    /** As `servers`, or `ALL_SERVERS` if the goods need no route. */
    route: servers.length > 0 ? servers : instead,
    /** The goods type, then its child type. */
    types: filled(GoodsType),
  };
}
