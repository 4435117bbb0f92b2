import { type PaySubmitRequest, PayType } from '#/core/api/newpay/cashier';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Payments, PayOrder } from '#/sandbox/world/funds/payments';
import { CARD_COUPON, PAY_TYPES } from '#/sandbox/world/funds/tariff';
import type { Ids } from '#/sandbox/world/ids';
import { product, sum } from '#/sandbox/world/money';
import type { User } from '#/sandbox/world/users';
import type { Verification } from '#/sandbox/world/verification';

/** One submission of the cashier. The user's own funds are taken only once the whole amount is paid. */
export interface Attempt {
  /** The outside-payment id. */
  id: string;
  payOrder: PayOrder;
  /** `undefined` when the user's own funds pay everything. */
  payType: number | undefined;
  ownFunds: number;
  /** What the payment provider charges, with the fee and less the coupon. */
  outsideAmount: number;
  isVerified: boolean;
  /** The payment provider has the money, whether or not the platform has been told. */
  isCollected: boolean;
}

/** The cashier's side of the pay service. It calculates by itself what a submission costs. */
export function createCheckout(ids: Ids, payments: Payments, verification: Verification) {
  const attempts = new Map<string, Attempt>();

  function payOrderOf(user: User, id: string | undefined) {
    const payOrder = payments.get(id);
    return payOrder?.payerId === user.id ? payOrder : refuse('支付单不存在');
  }

  const couponFor = ({ isCharge }: PayOrder) => (isCharge ? undefined : CARD_COUPON);

  function discountOn(payOrder: PayOrder, request: PaySubmitRequest) {
    const coupon = couponFor(payOrder);
    if (!coupon || request.CouponType !== coupon.CouponType || request.PayAccountMoney) return 0;
    return payOrder.amount >= Number(coupon.CouponSpendMoney) ? coupon.CouponSaveMoney : 0;
  }

  function submit(user: User, request: PaySubmitRequest): Attempt | Refusal {
    const payOrder = payOrderOf(user, request.OrderId);
    if (payOrder instanceof Refusal) return payOrder;
    const obstacle = payments.obstacleTo(payOrder);
    if (obstacle) return obstacle;

    const type = PAY_TYPES.find(({ Id }) => Id === request.PayTypeId);
    if (!type && request.PayTypeId) return refuse('支付方式有误');
    const ownFunds = type ? (request.PayAccountMoney ?? 0) : payOrder.amount;
    if (ownFunds > payments.ownFundsFor(payOrder)) return refuse('可用余额不足');

    const carried = sum(payOrder.amount, -ownFunds);
    const withFee = sum(carried, product(carried, type?.FeeRate ?? 0));
    if (type && withFee > type.PayMaxMoney) return refuse('超出单笔限额');

    const isCard = type?.PayType === PayType.BankCard;
    const isVerified = ownFunds > 0 || (isCard && !request.IsBindCard);
    const { SendWay, Purpose, VerifyCode } = request;
    const unproven = isVerified && verification.check(user, Number(SendWay), Purpose, VerifyCode);
    if (unproven) return unproven;

    const attempt = {
      id: `WB${2025031800000 + ids.next('outside payment')}`,
      payOrder,
      payType: type?.PayType,
      ownFunds,
      outsideAmount: sum(withFee, isCard ? -discountOn(payOrder, request) : 0),
      isVerified,
      isCollected: false,
    };
    attempts.set(attempt.id, attempt);
    return attempt;
  }

  /** Settles the pay order, once the platform has been told that the money is there. */
  function complete(attempt: Attempt) {
    const refusal = payments.settle(attempt.payOrder, attempt.ownFunds);
    if (!refusal) attempt.isCollected = true;
    return refusal;
  }

  return {
    /** Whether WeChat has a pay scene of its own. */
    scenes: { weChat: true },
    payOrderOf,
    couponFor,
    submit,
    complete,
    all: () => [...attempts.values()],
    get: (id: string | undefined) => attempts.get(id ?? ''),

    attemptOf(user: User, id: string | undefined) {
      const attempt = attempts.get(id ?? '');
      return attempt?.payOrder.payerId === user.id ? attempt : refuse('支付记录不存在');
    },

    /** The user pays at the payment provider, whose notice to the platform may get lost. */
    payOutside(attempt: Attempt, { isNoticeLost = false } = {}) {
      if (!isNoticeLost) return complete(attempt);
      const obstacle = payments.obstacleTo(attempt.payOrder);
      if (!obstacle) attempt.isCollected = true;
      return obstacle;
    },
  };
}

export type Checkout = ReturnType<typeof createCheckout>;
