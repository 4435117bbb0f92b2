/*
 * Sets the limits, fees and card discount that `checkout.ts` calculates with when it looks up a
 * submitted `PayTypeId`.
 */
import { PayType, type PayTypeOption, type UserCoupon } from '#/core/api/newpay/cashier';

/** A type that other clients offer, and this app must leave out. */
const ONLINE_BANKING = 6;

/**
 * `FeeRate` is a fraction: 0.008 turns 100 yuan into 100.80, and that sum with the fee is what
 * `PayMaxMoney` limits.
 */
const offer = (type: number, PayMaxMoney: number, details: Partial<PayTypeOption> = {}) => ({
  Id: `PT${100 + type}`,
  PayType: type,
  FeeRate: 0,
  PayMaxMoney,
  FeeRemark: '',
  PayWayLable: '',
  ...details,
});

export const PAY_TYPES = [
  offer(PayType.Alipay, 50_000, { PayWayLable: '推荐支付宝用户使用' }),
  offer(PayType.Huabei, 5000, { FeeRate: 0.008, FeeRemark: '使用花呗支付，需支付0.8%的手续费。' }),
  offer(PayType.HuabeiInstalments, 1000, {
    FeeRate: 0.023,
    FeeRemark: '使用花呗分期，需支付2.3%的手续费。',
    PayWayLable: '分3期，月月轻松还',
  }),
  offer(PayType.WeChat, 3000, { PayWayLable: '使用微信扫码支付' }),
  offer(ONLINE_BANKING, 50_000),
  offer(PayType.BankCard, 20_000, { PayWayLable: '免输卡号，极速绑卡' }),
];

/**
 * The threshold is inclusive, so exactly 50 yuan costs 45. The rules text repeats these amounts
 * and must change with them.
 */
export const CARD_COUPON = {
  CouponIsShow: true,
  CouponTile: '银行卡支付满50减5',
  CouponSpendMoney: '50',
  CouponSaveMoney: 5,
  CouponType: 1,
  CouponRules:
    '<p>1. 使用银行卡快捷支付，单笔满<b>50元</b>立减<b>5元</b>。</p><p>2. 组合支付与兑换钻石不参与本活动。</p>',
} satisfies UserCoupon;
