import { useState } from 'react';
import { cashierApi, type PaySubmitRequest, PayType } from '#/core/api/newpay/cashier';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { useDraft } from '#/core/hooks/useDraft';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { recordCharge, recordDeclined } from '#/core/pay/paymentRecords';
import { call } from '#/core/request/call';
import { hasNoAnswer, mayBeDone } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useCardPayment } from '#/screens/pay/flow/useCardPayment';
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
    onRefused: reloadAfterRefusal,
    onInProgress: outside.stopPolling,
  });

  /** The order may have been paid elsewhere, or the funds spent. */
  function reloadAfterRefusal() {
    void outside.checkAfterRefusal();
    void reloadBill();
  }

  // Every control that can move money shares this lock.
  const exclusively = useSubmitLock(async (isStillThere, work: Work) => {
    if ((await outside.mayPay()) && isStillThere()) await work(isStillThere);
  });

  const card = cards.find(({ Id }) => Id === pickedCard) ?? cards[0];
  const payment: Payment = { ...bill, orderId: route.params.orderId, selection, card };

  async function paySubmit(request: PaySubmitRequest, isStillThere: IsStillThere) {
    const byOwnFunds = request.PayTypeId === '';
    if (byOwnFunds) recordCharge(request.OrderId);
    const accepted = await call(cashierApi.submit, request);
    if (!accepted.ok) recordDeclined(request.OrderId);
    if (mayBeDone(accepted)) return outside.recordLostAnswer();
    if (!accepted.ok) return reloadAfterRefusal();
    verification.hide();
    if (request.VerifyCode && accepted.data?.ActionType === 'redirect') verification.clearSoon();
    outside.handOff(accepted.data ?? {}, { byOwnFunds, isStillThere });
  }

  async function getJDPaySubmit(request: PaySubmitRequest, isStillThere: IsStillThere) {
    const accepted = await call(cashierApi.submitCard, request);
    if (!accepted.ok && !hasNoAnswer(accepted)) reloadAfterRefusal();
    // Don't charge the card if the user has cancelled, left or paid another way meanwhile.
    if (!accepted.ok || !isStillThere() || outside.isMoneyGone()) return;
    outside.markStarted();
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
    // Mark this before taking the lock. The lock may first ask whether the bill is paid, and the user can cancel
    // meanwhile.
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

  // Keep the old bill while a payment is being submitted or confirmed: the screen must show what is being paid. But if
  // the dialog's payment needs funds that are gone, show the new bill and close the dialog.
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
