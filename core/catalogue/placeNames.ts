import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import { ALL_SERVERS } from '#/core/goods/shopSummary';

const filled = (records: { Name?: string }[] | undefined) =>
  (records ?? []).flatMap(({ Name }) => Name || []);

/** Judges by their top goods type whether goods without a route are good on every server. */
export type EverywhereRule = (type: GameGoodsType | undefined) => boolean;

// `IsAll` can also come as a boolean. Null is no denial.
const unlessDenied: EverywhereRule = (type) => type !== undefined && Number(type.IsAll ?? 1) !== 0;

/** The names under which goods are filed, for each screen to join in its own way. Whatever is unknown has none. */
export function placeNamesOf(entry: GameInfoListEntry | null | undefined, isEverywhere = unlessDenied) {
  const { GameInfo, GameOther, GoodsType } = entry ?? {};
  const servers = filled(GameOther);
  const instead = isEverywhere(GoodsType?.[0]) ? [ALL_SERVERS] : [];
  return {
    game: GameInfo?.Name ?? '',
    /** The nodes of the route alone, top level first. */
    servers,
    /** The same, or that the goods need none. */
    route: servers.length > 0 ? servers : instead,
    /** The goods type, then its child type. */
    types: filled(GoodsType),
  };
}
