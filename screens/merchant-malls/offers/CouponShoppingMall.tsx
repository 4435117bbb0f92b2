import { MallKind, type MallOffer } from '#/core/api/goods/merchantOffers';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { saveNumber } from '#/core/money/format';
import { pushTitled } from '#/core/navigation/navigate';
import { OfferList } from './list/OfferList';
import type { OfferListSetup } from './list/setup';
import { useOffers } from './list/useOffers';
import { mallSetup } from './mallSetup';
import { nameCouponOffer } from './names';

const SETUP: OfferListSetup<MallOffer> = {
  ...mallSetup(MerchantType.CouponMall, MallKind.Coupons),
  name: nameCouponOffer,
  reloadsOn: ['MemberShoppingMall', 'AddCouponGoods'],
  openAdding: () => pushTitled('AddCouponGoods', '添加商城商品'),
  yuanPerUnit: ({ UnitPrice }) => saveNumber(UnitPrice, 4),
  showsRemarks: false,
};

/** The coupons that a merchant sells. */
export const CouponShoppingMall = () => <OfferList offers={useOffers(SETUP)} />;
