/*
 * Takes a pay order through the till: payInfo shows the sums and pay types, a submit call opens an
 * attempt, and chargeCard charges it. Bank cards belong to submitCard, whose attempt id chargeCard
 * needs; the other types go through submit.
 */
import { cashierApi, PayType } from '#/core/api/newpay/cashier';
import { CardPayStatus } from '#/core/api/newpay/quickPay';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import { payPageOf, qrPictureOf } from '#/sandbox/pages/paymentProviders';
import { PAY_TYPES } from '#/sandbox/world/funds/tariff';

export const cashier = serve(cashierApi, {
  // The flag goes out as the text '1' or '0', and needs no sign-in.
  sceneConfig: (_, { world }) => ({ WeChat: world.checkout.scenes.weChat ? '1' : '0' }),

  payInfo: signedIn(({ OrderId }, { world: { checkout, payments }, user }) => {
    const payOrder = checkout.payOrderOf(user, OrderId);
    if (payOrder instanceof Refusal) return payOrder;
    return {
      TotalPayMoney: payOrder.amount,
      LeftMoney: payments.ownFundsFor(payOrder),
      IsCharge: payOrder.isCharge ?? false,
      PayTypes: PAY_TYPES,
      UserCoupon: checkout.couponFor(payOrder),
    };
  }),

  submit: signedIn((request, { world: { checkout }, user }) => {
    const attempt = checkout.submit(user, request);
    if (attempt instanceof Refusal) return attempt;
    // Each successful answer carries the attempt id, by which later calls find the attempt again.
    const answer = (ActionType: string, Action: string) => ({
      ActionType,
      Action,
      VelThirdOrderId: attempt.id,
    });

    // Without a pay type there is no provider to send the user to, so the attempt is completed
    // here. A value returned by complete replaces the redirect.
    if (attempt.payType === undefined) return checkout.complete(attempt) ?? answer('redirect', '');
    if (attempt.payType === PayType.BankCard) return refuse('支付方式有误');
    if (attempt.payType === PayType.WeChat) return answer('qrcode', qrPictureOf(attempt));
    return answer('redirect', payPageOf(attempt));
  }),

  submitCard: signedIn((request, { world, user }) => {
    const attempt = world.checkout.submit(user, request);
    if (attempt instanceof Refusal) return attempt;
    return attempt.payType === PayType.BankCard ? { velThirdOrderId: attempt.id } : refuse('支付方式有误');
  }),

  chargeCard: signedIn(({ BindId, VelThirdOrderId }, { world: { checkout, payments, quickPay }, user }) => {
    const attempt = checkout.attemptOf(user, VelThirdOrderId);
    if (attempt instanceof Refusal) return attempt;
    // The bank is charged only when obstacleTo finds nothing in the way.
    const PayStatus = payments.obstacleTo(attempt.payOrder) ?? quickPay.charge(attempt, BindId);
    if (PayStatus instanceof Refusal) return PayStatus;
    // A failed charge is still an ordinary answer with ResultCode 0; the failure shows in
    // PayStatus and this message.
    const ResultMsg = PayStatus === CardPayStatus.Failed ? '银行卡可用余额不足' : '';
    return { ResultCode: 0, ResultMsg, ResultData: { PayStatus } };
  }),
});
