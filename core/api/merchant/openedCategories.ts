import type { LevelType } from '#/core/api/game/routes';
import { get, service } from '#/core/api/service';

/** The kinds of business for which categories are opened to a merchant. */
export enum MerchantBusinessType {
  Mall = 6,
  Receiving = 8,
}

/** Catalogue ids of one level. They come as texts or as numbers. */
export interface OpenedIds {
  GameOtherIds?: (string | number)[];
}

interface OpenedParams {
  CurrentLevel: LevelType;
  BusinessType: MerchantBusinessType;
}

export const openedCategoriesApi = service('merchant', {
  opened: get<OpenedParams & { ParentId?: string }, OpenedIds>(
    '/Api/Certificate/UserCenter/OpenedGameOthers',
  ),
  openedWithMember: get<OpenedParams, OpenedIds>('/Api/Certificate/UserCenter/OpenedGameOthersWithMember'),
});
