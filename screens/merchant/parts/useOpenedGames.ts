import { LevelType } from '#/core/api/game/routes';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

/** The games in which a kind of merchant may choose its categories. */
export function useOpenedGames(merchantType: string | number) {
  const query = { CurrentLevel: LevelType.Game, BusinessType: Number(merchantType) };
  return useLoad((options) => call(openedCategoriesApi.opened, query, options), { key: query });
}
