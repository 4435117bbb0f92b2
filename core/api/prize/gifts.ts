import { get, service } from '#/core/api/service';

export interface RewardGift {
  Id: string;
  Name: string;
  Img?: string;
  /** The price in points. */
  Point: number;
}

export const giftsApi = service('prize', {
  list: get<undefined, RewardGift[] | null>('/Api/Prize/UserCenter/ListGift'),
  /** The first entry tells how many of the gift the user holds. */
  inventory: get<{ giftId: string }, { InventoryCount?: number }[] | null>(
    '/Api/Prize/UserCenter/GiftInventoryVerification',
  ),
});
