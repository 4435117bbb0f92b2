import { placeNamesOf } from '#/core/catalogue/placeNames';
import { type GoodsItemData, toGoodsItem } from '#/core/goods/goodsItem';
import type { ListedGoods } from '#/core/goods/interworking';
import {
  ALL_SERVERS,
  deliverTime,
  goodsTypesOf,
  isCoins,
  isForAllServers,
  isTopUp,
  propertyOf,
  subTitleWithRatio,
  unitsPerYuanText,
  yuanPerUnitText,
} from '#/core/goods/shopSummary';

export interface RecommendGoodsItem extends GoodsItemData {
  Property: string | undefined;
  DeliveryTime: string;
  UnitPrice1: string;
  UnitPrice2: string;
}

/** The last search's server. Given only for rows of that search: those from another server are marked as joined. */
interface CrossServerContext {
  isLastLy: boolean;
  LastId: string;
}

function locationOf(goods: ListedGoods, isEverywhere: boolean) {
  const { servers, types } = placeNamesOf(goods.GameInfo);
  const place = [...(isEverywhere && isTopUp(goods) ? [ALL_SERVERS] : []), ...servers];
  if (!isCoins(goods)) return [...place, ...types].join('/');
  return place.join('/') + (goods.InterName ? `(${goods.InterName})` : '');
}

export function toRecommendGoodsItem(goods: ListedGoods, context?: CrossServerContext): RecommendGoodsItem {
  const isEverywhere = goodsTypesOf(goods).some(isForAllServers);
  const hasRatio = Boolean(goods.SinglePrice && goods.NumUnit);
  const item = toGoodsItem(goods, {
    qufuInfo: locationOf(goods, isEverywhere),
    isHt: Boolean(context?.isLastLy) && String(goods.LastId) !== String(context?.LastId) && !isEverywhere,
    ShowSuffix: undefined,
    ...(!isCoins(goods) && { SubTitle: subTitleWithRatio(goods), IsDesktopIcon: false }),
  });
  return {
    ...item,
    Property: propertyOf(goods),
    DeliveryTime: deliverTime(goods.DeliveryTime),
    UnitPrice1: hasRatio ? unitsPerYuanText(goods) : '',
    UnitPrice2: hasRatio ? yuanPerUnitText(goods) : '',
  };
}
