import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { toGoodsItem } from '#/core/goods/goodsItem';
import {
  ALL_SERVERS,
  goodsTypesOf,
  hasGuarantee,
  isForAllServers,
  isTopUp,
  routeNamesOf,
  subTitleWithRatio,
} from '#/core/goods/shopSummary';
import type { ServerChoice } from './server/serverChoice';

export function toGoodsRow(goods: ShopSummary, { isSelectedServe, lastId }: ServerChoice) {
  const types = goodsTypesOf(goods);
  const isEverywhere = types.some(isForAllServers) || isTopUp(goods);
  const place = [...(isEverywhere ? [ALL_SERVERS] : []), ...routeNamesOf(goods)];
  return toGoodsItem(goods, {
    SubTitle: subTitleWithRatio(goods),
    qufuInfo: [...place, ...types.map(({ Name }) => Name)].join('/'),
    isHt: isSelectedServe && goods.LastId !== lastId && !isEverywhere,
    IsRbbp: goods.DealType === GoodsDealType.Account && hasGuarantee(goods, GoodsSecurityCode.SellerInsured),
  });
}
