import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { toGoodsItem } from '#/core/goods/goodsItem';
import {
  ALL_SERVERS,
  goodsTypesOf,
  hasGuarantee,
  isForAllServers,
  isTopUp,
  subTitleWithRatio,
} from '#/core/goods/shopSummary';
import type { ServerChoice } from './server/serverChoice';

export function toGoodsRow(goods: ShopSummary, { isSelectedServe, lastId }: ServerChoice) {
  const { servers, types } = placeNamesOf(goods.GameInfo);
  const isEverywhere = goodsTypesOf(goods).some(isForAllServers) || isTopUp(goods);
  return toGoodsItem(goods, {
    SubTitle: subTitleWithRatio(goods),
    qufuInfo: [...(isEverywhere ? [ALL_SERVERS] : []), ...servers, ...types].join('/'),
    isHt: isSelectedServe && goods.LastId !== lastId && !isEverywhere,
    IsRbbp: goods.DealType === GoodsDealType.Account && hasGuarantee(goods, GoodsSecurityCode.SellerInsured),
  });
}
