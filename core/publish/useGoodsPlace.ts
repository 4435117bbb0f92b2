import { type GameInfoListEntry, gameInfoApi } from '#/core/api/game/gameInfo';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

const NOWHERE: GameInfoListEntry = {};

/** The game, the route and the goods type under which goods are published, once their names are known. */
export function useGoodsPlace(LastId: string, goodsTypeId: string) {
  const { data } = useLoad(() => call(gameInfoApi.rows, { GetInfoSearches: [{ LastId, goodsTypeId }] }));
  return data?.[0]?.GameInfo ?? NOWHERE;
}
