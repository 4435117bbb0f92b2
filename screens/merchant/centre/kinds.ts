import { MerchantType } from '#/core/api/merchant/merchantInfo';

/** Kinds of merchant up to this one can open and rest. Those above it are always open. */
const LAST_WITH_STATUS = 1000;
const ALWAYS_OPEN = 5;

/** The kinds of merchant that can publish goods like any seller. Those from 1000 up can, too. */
const PUBLISHERS = [1, 2, 3, 4, 5, 7, 9, 10, 12, 15, 17];
const FIRST_OF_NEW_PUBLISHERS = 1000;

/** The kinds of merchant with a list of their own offers: the row's text, the route and the screen's title. */
const OFFER_LISTS = {
  [MerchantType.Mall]: { label: '商城商品管理', route: 'MemberShoppingMall', title: '热卖商城商品' },
  [MerchantType.Receiving]: {
    label: '收货商品管理',
    route: 'ReceivingStoreManagement',
    title: '收货商城商品',
  },
  [MerchantType.CouponMall]: {
    label: '点券商城商品管理',
    route: 'CouponShoppingMall',
    title: '点券商城商品',
  },
} as const;

export type OfferList = (typeof OFFER_LISTS)[MerchantType];

export const hasOpenStatus = (kind: number) => kind <= LAST_WITH_STATUS && kind !== ALWAYS_OPEN;

export const offerListOf = (kind: MerchantType) => OFFER_LISTS[kind];

export const publishesGoods = (kind: number, isRecycler = false) =>
  PUBLISHERS.includes(kind) || (kind >= FIRST_OF_NEW_PUBLISHERS && !isRecycler);
