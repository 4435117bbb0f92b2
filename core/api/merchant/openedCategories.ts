/*
 * Looks up which catalogue ids are opened for one kind of merchant at one level. Only `opened`
 * takes a `ParentId`, and it may be left out.
 */
import type { LevelType } from '#/core/api/game/routes';
import type { MerchantType } from '#/core/api/merchant/merchantInfo';
import { get, service } from '#/core/api/service';

/** Catalogue ids of one level. They come as texts or as numbers. */
export interface OpenedIds {
  /**
   * Convert ids to one type before comparing them, since '12' === 12 is false.
   */
  GameOtherIds?: (string | number)[];
}

interface OpenedParams {
  CurrentLevel: LevelType;
  BusinessType: MerchantType;
}

export const openedCategoriesApi = service('merchant', {
  opened: get<OpenedParams & { ParentId?: string }, OpenedIds>(
    '/Api/Certificate/UserCenter/OpenedGameOthers',
  ),
  openedWithMember: get<OpenedParams, OpenedIds>('/Api/Certificate/UserCenter/OpenedGameOthersWithMember'),
});
