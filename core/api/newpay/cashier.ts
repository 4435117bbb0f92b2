import type { StatusData } from '#/core/api/envelope';
import type { CardPaymentState } from '#/core/api/newpay/quickPay';
import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, postJson, postJsonOrginData, service } from '#/core/api/service';

export enum PayType {
  Alipay = 1,
  Huabei = 2,
  HuabeiInstalments = 3,
  WeChat = 4,
  BankCard = 8,
}

export enum PayScene {
  WeChat = 1,
  App = 3,
}

export interface PayTypeOption {
  Id: string | number;
  /** A `PayType`, or a code that this app does not offer. */
  PayType: number;
  /** A fraction of the amount that is paid by this type. */
  FeeRate?: number;
  /** The limit of one payment. */
  PayMaxMoney?: number;
  FeeRemark?: string;
  PayWayLable?: string;
}

/** A discount on a payment by quick-pay card. */
export interface UserCoupon {
  CouponIsShow?: boolean;
  CouponTile?: string;
  /** The amount from which the discount applies. */
  CouponSpendMoney?: number | string;
  CouponSaveMoney?: number | string;
  CouponType?: number | string;
  /** HTML. */
  CouponRules?: string;
}

export interface CashierPayInfo {
  TotalPayMoney: number;
  /** Own funds: diamonds, or the balance when `IsCharge`. */
  LeftMoney?: number;
  /** The pay order buys diamonds. */
  IsCharge?: boolean;
  PayTypes?: PayTypeOption[];
  UserCoupon?: UserCoupon;
}

export enum PayPurpose {
  Order = '支付_交易平台_全部_支付订单',
  Diamonds = '支付_交易平台_全部_兑换钻石',
}

export interface PaySubmitRequest {
  /** The code or the pay password; "" without verification. */
  VerifyCode: string;
  Purpose: PayPurpose;
  /** "0" without verification. */
  SendWay: VerifyWay | '0';
  BankCode: '';
  IsWap: string;
  /** "" when the user's own funds pay everything. */
  PayTypeId: PayTypeOption['Id'];
  OrderId: string;
  PayScene: PayScene;
  /** The part of a combined payment that comes from the user's own funds. */
  PayAccountMoney?: number;
  /** A card is to be bound first. */
  IsBindCard?: boolean;
  CouponMoney?: UserCoupon['CouponSaveMoney'];
  CouponType?: UserCoupon['CouponType'];
  BindCardId?: string;
}

export interface PaySubmitResult {
  /** "redirect" or "qrcode". */
  ActionType?: string;
  /** The address of the pay page, or of the QR picture. */
  Action?: string;
  /** The payment's id at the payment provider. */
  VelThirdOrderId?: string;
}

export const cashierApi = service('newpay', {
  sceneConfig: get<undefined, { WeChat?: string | number }>('/Api/Cashier/GetPaySceneConfig'),
  payInfo: get<{ OrderId: string; 'payScene[0]': PayScene; 'payScene[1]'?: PayScene }, CashierPayInfo>(
    '/Api/Cashier/GetPayInfo',
  ),
  submit: postJson<PaySubmitRequest, PaySubmitResult>('/Api/Cashier/PaySubmit'),
  submitCard: postJson<PaySubmitRequest, { velThirdOrderId: string }>('/Api/Cashier/UserCenter/JDPaySubmit'),
  /** Charges the card. A declined payment is a success whose `ResultMsg` says why. */
  chargeCard: postJsonOrginData<{ BindId: string; VelThirdOrderId: string }, StatusData<CardPaymentState>>(
    '/Api/Cashier/UserCenter/JDPayProcess',
  ),
});
