import { interworkingApi } from '#/core/api/game/interworking';
import { GAME_WITH_NAMED_GROUPS } from '#/core/goods/interworking';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

/** The groups of joined servers that a buyer may pick in place of a route. Most games have none. */
export function useInterworkingGroups(gameId: string, gameName: string | undefined, goodsTypeId = '') {
  const { data } = useLoad(
    (options) => call(interworkingApi.groups, { gameId, goodsTypeId }, { ...options, quiet: true }),
    {
      key: [gameId, goodsTypeId],
      enabled: gameName === GAME_WITH_NAMED_GROUPS && goodsTypeId !== '',
    },
  );
  return Array.isArray(data) ? data : [];
}
