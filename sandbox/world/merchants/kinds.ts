import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { OrderDealType } from '#/core/api/order/codes';
import { pictures } from '#/sandbox/art/pictures';

export interface MerchantKind {
  code: number;
  name: string;
  icon: string;
  /** In yuan. */
  deposit: number;
  /** The deal type that only this kind of merchant handles. Kinds without one share the rest. */
  dealType?: OrderDealType;
  /** The platform reviews an application once its deposit has been paid. */
  isReviewed?: boolean;
  /** It buys accounts, and sends a greeting in each new chat. */
  isRecycler?: boolean;
}

/** Kinds that no screen knows by name. */
export const TOP_UP_MERCHANT = 3;
export const ACCOUNT_MERCHANT = 5;
export const EQUIPMENT_MERCHANT = 1000;
export const RECYCLE_MERCHANT = 1001;

export const KINDS: MerchantKind[] = [
  {
    code: MerchantType.Mall,
    name: '商城商家',
    icon: pictures.menuIcon('mall merchant', 'crown'),
    deposit: 500,
    dealType: OrderDealType.Mall,
  },
  {
    code: MerchantType.Receiving,
    name: '收货商家',
    icon: pictures.menuIcon('receiving merchant', 'chest'),
    deposit: 300,
    dealType: OrderDealType.Receiving,
  },
  {
    code: MerchantType.CouponMall,
    name: '点券商城商家',
    icon: pictures.menuIcon('coupon merchant', 'ticket'),
    deposit: 500,
    dealType: OrderDealType.Coupon,
  },
  {
    code: TOP_UP_MERCHANT,
    name: '充值商家',
    icon: pictures.menuIcon('top-up merchant', 'gem'),
    deposit: 200,
  },
  {
    code: ACCOUNT_MERCHANT,
    name: '账号商家',
    icon: pictures.menuIcon('account merchant', 'scroll'),
    deposit: 800,
    isReviewed: true,
  },
  {
    code: EQUIPMENT_MERCHANT,
    name: '装备商家',
    icon: pictures.menuIcon('equipment merchant', 'sword'),
    deposit: 400,
  },
  {
    code: RECYCLE_MERCHANT,
    name: '账号回收商家',
    icon: pictures.menuIcon('recycle merchant', 'coins'),
    deposit: 1000,
    isRecycler: true,
  },
];

export const kindOf = (code: number) => KINDS.find((kind) => kind.code === code);
