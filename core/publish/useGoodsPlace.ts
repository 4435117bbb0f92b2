import { placeNamesOf } from '#/core/catalogue/placeNames';
import { useLoad } from '#/core/hooks/useLoad';
import { findGames } from '#/core/queries/gameInfo';

/** The names of the game, the server and the goods type under which goods are published, once they have loaded. */
export function useGoodsPlace(LastId: string, goodsTypeId: string) {
  const entry = useLoad((options) => findGames([{ LastId, goodsTypeId }], options)).data?.[0]?.GameInfo;
  return { icon: entry?.GameInfo?.Icon, ...placeNamesOf(entry) };
}
