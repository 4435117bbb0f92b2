/*
 * Lists the ids of the opened game categories for a business type and level. One call narrows by
 * parent id; the other, for the member mall, depends on whether the user is a merchant.
 */
import { LevelType } from '#/core/api/game/routes';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { openedIds } from '#/sandbox/world/openedCategories';

export const openedCategories = serve(openedCategoriesApi, {
  opened: signedIn(({ BusinessType, CurrentLevel, ParentId }) => ({
    GameOtherIds: openedIds(toNumber(BusinessType), toNumber(CurrentLevel), ParentId),
  })),

  /** Below the games, only merchants have anything opened for the member mall. */
  openedWithMember: signedIn(({ BusinessType, CurrentLevel }, { world, user }) => {
    const level = toNumber(CurrentLevel);
    // The level is tested first, so isMerchant is asked only below or outside the game level.
    const isOpen = level === LevelType.Game || world.merchants.isMerchant(user.id);
    return { GameOtherIds: isOpen ? openedIds(toNumber(BusinessType), level) : [] };
  }),
});
