import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { openedIds, openedIdsOfMember } from '#/sandbox/world/openedCategories';

export const openedCategories = serve(openedCategoriesApi, {
  opened: signedIn(({ BusinessType, CurrentLevel, ParentId }) => ({
    GameOtherIds: openedIds(toNumber(BusinessType), toNumber(CurrentLevel), ParentId),
  })),

  openedWithMember: signedIn(({ BusinessType, CurrentLevel }, { user }) => ({
    GameOtherIds: openedIdsOfMember(user, toNumber(BusinessType), toNumber(CurrentLevel)),
  })),
});
