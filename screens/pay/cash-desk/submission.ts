import { PayPurpose, PayScene, type PaySubmitRequest, PayType } from '#/core/api/newpay/cashier';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { ISWAP } from '#/core/constants/build';
import { OWN_FUNDS, type PayInfo, rowOf, type Selection } from './amounts';

export const WAY_TITLES: Record<VerifyWay, string> = {
  [VerifyWay.None]: '手机验证码',
  [VerifyWay.Phone]: '手机验证码',
  [VerifyWay.PayPassword]: '支付密码',
  [VerifyWay.WeChat]: '微信验证码',
  [VerifyWay.Email]: '邮箱验证码',
};

export interface Proof {
  way: VerifyWay;
  /** The code or the pay password. */
  text: string;
}

export interface Payment {
  orderId: string;
  info: PayInfo;
  hasWeChatScene: boolean;
  selection: Selection;
  /** The card that pays when the bank card is selected. Without one, a card is bound first. */
  card?: QuickPayCard;
}

export const purposeOf = ({ IsCharge }: PayInfo) => (IsCharge ? PayPurpose.Diamonds : PayPurpose.Order);

/** Outside providers check the user themselves. For own funds and bound cards, this app must. */
export const needsVerification = ({ selection: { payType, combined }, card }: Payment) =>
  payType === OWN_FUNDS || combined || (payType === PayType.BankCard && card !== undefined);

export function formatFault({ way, text }: Proof) {
  if (way !== VerifyWay.PayPassword) return /^\d{6}$/.test(text) ? undefined : '验证码格式错误';
  return text.length >= 6 && text.length <= 20 ? undefined : '支付密码格式错误';
}

export function buildRequest(payment: Payment, proof?: Proof): PaySubmitRequest {
  const { orderId, info, hasWeChatScene, selection, card } = payment;
  const { payType, combined } = selection;
  return {
    VerifyCode: proof?.text ?? '',
    Purpose: purposeOf(info),
    SendWay: proof?.way ?? '0',
    BankCode: '',
    IsWap: ISWAP,
    PayTypeId: rowOf(info, payType)?.Id ?? '',
    OrderId: orderId,
    PayScene: payType === PayType.WeChat && hasWeChatScene ? PayScene.WeChat : PayScene.App,
    ...(combined && { PayAccountMoney: info.LeftMoney }),
    ...(payType === PayType.BankCard && {
      IsBindCard: card === undefined,
      CouponMoney: info.UserCoupon?.CouponSaveMoney,
      CouponType: info.UserCoupon?.CouponType,
      ...(proof && { BindCardId: card?.Id ?? '' }),
    }),
  };
}
