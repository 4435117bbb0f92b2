import { GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import type { ListedGoods } from '#/core/goods/interworking';
import { watermarked } from '#/core/goods/pictures';
import { ALL_SERVERS, goodsTypesOf, isAllServerGoods, isCoins, propertyOf } from '#/core/goods/shopSummary';

const GRID_CELLS = 5;

/** The kind of card. Pass this function to a list as `getItemType`, so that a card is reused only for its own kind. */
export function itemType(item: ShopSummary) {
  if (isCoins(item)) return 'coin';
  if (isAccountProperty(propertyOf(item))) return 'account';
  return propertyOf(item) === GoodsTypeProperty.Equipment ? 'equip' : '';
}

export function serverText(item: ListedGoods) {
  if (isAllServerGoods(item)) return ALL_SERVERS;
  const route = placeNamesOf(item.GameInfo).servers.join(' / ');
  return item.InterName ? `${route}(${item.InterName})` : route;
}

export function attrs(item: ShopSummary) {
  const values = Object.values(item.ShopAttributesList ?? {});
  if (values.length === 0) return '';
  const childType = itemType(item) === 'equip' ? goodsTypesOf(item)[1]?.Name : undefined;
  return [childType, ...values].filter(Boolean).join(' | ');
}

export const getAccountGridAttrs = (item: ShopSummary) =>
  Object.entries(item.ShopAttributesListAll ?? {})
    .slice(0, GRID_CELLS)
    .map(([label, value]) => ({ label, value }));

export const GoodsImg = (item: ShopSummary, isLarge: boolean) =>
  watermarked(item.KefuFirstImage || item.GoodsImgList?.[0], isLarge ? '500a270' : '110a110') ?? '';
