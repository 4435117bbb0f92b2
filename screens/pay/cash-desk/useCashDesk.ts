import { useState } from 'react';
import { cashierApi, type PaySubmitRequest, PayType } from '#/core/api/newpay/cashier';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { useDraft } from '#/core/hooks/useDraft';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { noteCharge, noteDeclined } from '#/core/pay/ledger';
import { call } from '#/core/request/call';
import { isUnheard, mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useCardPayment } from '#/screens/pay/road/useCardPayment';
import { useVerification } from '#/screens/pay/verification/useVerification';
import {
  combinedSelection,
  initialSelection,
  isOffered,
  OWN_FUNDS,
  ownFundsFallShort,
  ownShareOf,
  quoteOf,
} from './amounts';
import {
  buildRequest,
  formatFault,
  needsVerification,
  type Payment,
  type Proof,
  purposeOf,
  WAY_TITLES,
} from './submission';
import { useOutsidePayment } from './useOutsidePayment';
import type { Bill } from './usePayInfo';

const PAY_THROTTLE_MS = 3000;

/** Choosing how to pay a bill, and submitting it. */
export function useCashDesk(
  route: ScreenProps<'CashDesk'>['route'],
  latestBill: Bill,
  cards: QuickPayCard[],
  reloadBill: () => unknown,
) {
  const [bill, setBill] = useState(latestBill);
  const { info } = bill;
  const [selection, setSelection] = useState(() => initialSelection(info));
  const [pickedCard, setPickedCard] = useDraft(route.params.newCardId);
  const verification = useVerification<Payment>({
    purpose: purposeOf(info),
    waitingSuffix: 's后重新获取',
    knowsWay: (way) => way in WAY_TITLES,
  });
  const outside = useOutsidePayment(route);
  const JDPayProcess = useCardPayment(route, {
    onDeclined: ToastUtil.showText,
    onRefused: lookAgain,
    onInProgress: outside.stopPolling,
  });

  /** After a refusal: the order may have been paid elsewhere, or the funds spent. */
  function lookAgain() {
    void outside.noteRefusal();
    void reloadBill();
  }

  // Every control that can move money shares this lock. A bill whose money has gone, or may have, is not paid
  // again, even when its way out failed: the result page tries that once more.
  const exclusively = useSubmitLock(async (isStillThere, work: Work) => {
    if (outside.isMoneyGone()) return outside.showResult();
    if ((await outside.mayPay()) && isStillThere()) await work(isStillThere);
  });

  const card = cards.find(({ Id }) => Id === pickedCard) ?? cards[0];
  const payment: Payment = { ...bill, orderId: route.params.orderId, selection, card };

  async function paySubmit(request: PaySubmitRequest, isStillThere: IsStillThere) {
    const byOwnFunds = request.PayTypeId === '';
    if (byOwnFunds) noteCharge(request.OrderId);
    const accepted = await call(cashierApi.submit, request);
    if (!accepted.ok) noteDeclined(request.OrderId);
    if (mayBeDone(accepted)) return outside.noteUnheard();
    if (!accepted.ok) return lookAgain();
    verification.hide();
    if (request.VerifyCode && accepted.data?.ActionType === 'redirect') verification.clearSoon();
    outside.handOff(accepted.data ?? {}, { byOwnFunds, isStillThere });
  }

  async function getJDPaySubmit(request: PaySubmitRequest, isStillThere: IsStillThere) {
    const accepted = await call(cashierApi.submitCard, request);
    if (!accepted.ok && !isUnheard(accepted)) lookAgain();
    // Whoever has cancelled, gone on or paid another way meanwhile does not want the card charged.
    if (!accepted.ok || !isStillThere() || outside.isMoneyGone()) return;
    outside.noteUnderWay();
    const velThirdOrderId = accepted.data?.velThirdOrderId ?? '';
    if (!request.IsBindCard) return JDPayProcess(request.BindCardId ?? '', velThirdOrderId);

    verification.hide();
    pushScreen('SpeedBindCard', { ...carriedParams(route.params), velThirdOrderId });
  }

  function getSeletePayStyle(isStillThere: IsStillThere, chosen: Payment, proof?: Proof) {
    const request = buildRequest(chosen, proof);
    return chosen.selection.payType === PayType.BankCard
      ? getJDPaySubmit(request, isStillThere)
      : paySubmit(request, isStillThere);
  }

  function pay(isStillThere: IsStillThere, chosen: Payment) {
    if (!quoteOf(info, chosen.selection).enabled) return undefined;
    if (!needsVerification(chosen)) return getSeletePayStyle(isStillThere, chosen);
    outside.forgetRedirect();
    return verification.open(chosen);
  }

  function enterCombinedPayment() {
    const combined = combinedSelection(info);
    if (combined) setSelection(combined);
    else ToastUtil.showText('支付方式有误');
  }

  const toPay = useThrottledPress(() => {
    const mustCombine = selection.payType === OWN_FUNDS && ownFundsFallShort(info);
    return exclusively(mustCombine ? enterCombinedPayment : (isStillThere) => pay(isStillThere, payment));
  }, PAY_THROTTLE_MS);

  function confirmPayFun() {
    // At the press, for the lock may first have to ask whether the bill is paid already.
    const isConfirmed = verification.markConfirmed();
    return exclusively((isStillThere) => {
      if (!isConfirmed()) return undefined;
      const proof = { way: verification.way, text: verification.text };
      const fault = formatFault(proof);
      if (fault) return ToastUtil.showText(fault);
      const isWanted = () => isConfirmed() && isStillThere();
      return verification.payment && getSeletePayStyle(isWanted, verification.payment, proof);
    });
  }

  const onBindNewBankPay = () =>
    exclusively((isStillThere) => {
      const byCard = { payType: PayType.BankCard, combined: selection.combined };
      setSelection(byCard);
      return pay(isStillThere, { ...payment, selection: byCard, card: undefined });
    });

  // While a payment is under way, the screen must go on showing what pays it; so it must while that is being confirmed,
  // unless the funds for it have gone.
  const isSubmitting = exclusively.busy || outside.isConfirming;
  const isOutOfFunds = verification.payment && ownShareOf(verification.payment) > latestBill.info.LeftMoney;
  if (bill !== latestBill && !isSubmitting && (!verification.payment || isOutOfFunds)) {
    setBill(latestBill);
    if (isOutOfFunds) verification.hide();
    if (info.LeftMoney !== latestBill.info.LeftMoney || !isOffered(latestBill.info, selection))
      setSelection(initialSelection(latestBill.info));
  }

  function getChangePayStyle(payType: number) {
    if (!isSubmitting) setSelection({ payType, combined: selection.combined });
  }

  function pickCard(picked: QuickPayCard) {
    if (!isSubmitting) setPickedCard(picked.Id);
  }

  return {
    info,
    selection,
    quote: quoteOf(info, selection),
    card,
    isSubmitting,
    verification,
    outside,
    getChangePayStyle,
    pickCard,
    toPay,
    confirmPayFun,
    onBindNewBankPay,
  };
}

export type CashDeskModel = ReturnType<typeof useCashDesk>;
