import { type ChangeInfo, ShopState } from '#/core/api/goods/shopDetail';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import type { Listing } from '#/sandbox/world/goods/record';

/** Two letters, 14 digits, a dash and 5 digits. The number does not depend on the clock, so tests can name it. */
export const listingNumber = (prefix: string, serial: number) =>
  `${prefix}${20250318090000 + serial}-${10000 + ((serial * 7919) % 90000)}`;

export const isOnSale = ({ state, stock, replacedBy }: Listing) =>
  state === ShopState.Approved && stock > 0 && !replacedBy;

/** The services name the top-level type as `GoodsType`, and a child type as `GoodsTypeCate`. */
export function typeIdsOf({ goodsTypeId }: Listing) {
  const [type, child] = goodsTypesOf(goodsTypeId);
  return { GoodsType: type?.Id ?? goodsTypeId, GoodsTypeCate: child?.Id ?? '' };
}

export function changeInfoOf(listing: Listing): ChangeInfo {
  const { replacedBy, state, stock } = listing;
  if (replacedBy) return { IsChange: true, ShopNumber: replacedBy, Message: '商品已被卖家编辑' };
  if (isOnSale(listing)) return { IsChange: false, ShopNumber: 0, Message: '' };
  const soldOut = state === ShopState.Approved && stock <= 0;
  return { IsChange: true, ShopNumber: 0, Message: soldOut ? '商品已售完' : '商品已下架' };
}
