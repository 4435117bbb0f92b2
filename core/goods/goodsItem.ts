import { GoodsSecurityCode } from '#/core/api/goods/codes';
import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import { guaranteeLabels, leadingGuarantees, type SecurityTagLabel } from '#/core/goods/guaranteeLabels';
import { hasGuarantee, hasMerchantCover } from '#/core/goods/shopSummary';

/** What `GoodsItem` draws. */
export interface GoodsItemData extends Omit<ShopSummary, 'SecurityList' | 'DeliveryTime'> {
  /** The game's class. A mobile game shows its discount. */
  Type?: string;
  /** Where the goods are, on one line. */
  qufuInfo: string;
  /** From a server that is joined with the chosen one. */
  isHt: boolean;
  IsRbbp: boolean;
  GivePG: boolean;
  needFavor: boolean;
  SecurityList: SecurityTagLabel[];
}

/**
 * A goods row, ready to draw. Every list passes its own `qufuInfo`. In `own`, a list also overrides what it judges
 * differently or does not show, such as `SubTitle`, `IsRbbp`, `IsDesktopIcon` and `ShowSuffix`.
 */
export const toGoodsItem = (
  goods: ShopSummary,
  own: Pick<GoodsItemData, 'qufuInfo'> & Partial<GoodsItemData>,
): GoodsItemData => ({
  ...goods,
  Type: goods.GameInfo?.GameInfo?.Type,
  isHt: false,
  IsRbbp: leadingGuarantees(goods.SecurityList).includes(GoodsSecurityCode.SellerInsured),
  GivePG: hasGuarantee(goods, GoodsSecurityCode.PermanentCoverIncluded),
  needFavor: hasMerchantCover(goods),
  SecurityList: guaranteeLabels(goods.SecurityList),
  ...own,
});
