import { useState } from 'react';
import { WITHDRAW_PURPOSE, withdrawApi } from '#/core/api/newpay/withdraw';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { appEvents } from '#/core/events/appEvents';
import { useStore } from '#/core/hooks/createStore';
import { type IsStillThere, useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isUsableCard } from '#/core/queries/withdrawal';
import { call } from '#/core/request/call';
import { toastSoon } from '#/core/request/failures';
import { mayBeDone } from '#/core/request/outcome';
import { markUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { useVerification } from '#/screens/pay/verification/useVerification';
import {
  type Correction,
  feeLine,
  onLeaving,
  onSubmitting,
  onTakingAll,
  onTyping,
  resultRows,
  withinMost,
} from './amounts';
import { lastWithdrawal } from './lastWithdrawal';
import { useWithdrawTerms } from './useWithdrawTerms';

const THROTTLE_MS = 1000;

/** What the dialog shows, and exactly what is sent, even if the form behind it changes. */
interface Withdrawal {
  card: WithdrawCard;
  money: string;
  feeLine: string;
}

export function useCashWithdrawal() {
  const terms = useWithdrawTerms();
  const { limit, freeQuota } = terms;
  const [amount, setAmount] = useState('');
  const last = useStore(lastWithdrawal);
  const verification = useVerification<Withdrawal>({
    purpose: WITHDRAW_PURPOSE,
    waitingSuffix: 'S重新获取',
    againLabel: '重新获取',
  });
  // While the dialog is open, show its card: each return to the form resets `terms.card` to the default.
  const card = verification.payment?.card ?? terms.card;
  // The dialog closes when the withdrawal is sent, so the form's button shares its lock.
  const locked = useSubmitLock((isStillThere, work: Work) => work(isStillThere));

  function correct(correction: Correction | undefined) {
    if (!correction) return;
    setAmount(correction.amount);
    if (correction.toast) ToastUtil.showText(correction.toast);
  }

  async function takeAll() {
    const hideLoading = limit === undefined ? ToastUtil.showLoadingWithText('') : undefined;
    const { limit: most } = await terms.settle();
    hideLoading?.();
    if (most !== undefined) correct(onTakingAll(amount, most));
  }

  async function askToVerify() {
    dismissKeyboard();
    const known = await terms.settle();
    const correction = onSubmitting(amount, known.limit);
    if (correction) return correct(correction);
    // The request for the cards has failed, and the user has been told.
    if (!known.card) return;
    if (!isUsableCard(known.card)) return ToastUtil.showText('该银行卡尚未通过审核，暂不可用');

    const money = withinMost(amount);
    ToastUtil.showLoading();
    await verification.open({
      card: known.card,
      money,
      feeLine: feeLine(money, known.card, known.freeQuota),
    });
    ToastUtil.hideAllTips();
  }

  async function addWithrawal(isStillThere: IsStillThere) {
    const { payment, text: verifyCode, way } = verification;
    if (!payment || !isFilled(verifyCode)) return;
    verification.hide();
    verification.clearSoon();

    const { card: receiving, money } = payment;
    const isUserHere = markUser();
    lastWithdrawal.set('sent');
    const result = await call(withdrawApi.add, {
      userBankCardId: receiving.Id,
      money,
      verifyCode,
      // The dialog asks for the pay password unless a code goes to the phone.
      verifyWay: way === VerifyWay.Phone ? way : VerifyWay.PayPassword,
    });
    lastWithdrawal.set(mayBeDone(result) ? 'unanswered' : undefined);
    // After a logout, there is no balance to load.
    if (isUserHere()) appEvents.emit('BalanceWithdrawn');
    if (!result.ok && !mayBeDone(result)) return;

    // Without an answer, the money may have left: the next press must not send the same amount.
    setAmount('');
    if (!isStillThere()) {
      return toastSoon(result.ok ? '您的提现申请已提交！' : '提现申请可能已提交，请先查询提现记录');
    }
    if (!result.ok) return;
    NavigationHelper.pushNextComponent('CashWithdrawalResult', '提现', {
      datas: resultRows(result.data ?? {}),
    });
  }

  const submit = useThrottledPress(() => locked(askToVerify), THROTTLE_MS);

  return {
    terms,
    card,
    amount,
    feeLine: feeLine(amount, card, freeQuota),
    verification,
    isBusy: locked.busy || last === 'sent',
    isInDoubt: last === 'unanswered',
    dismissDoubt: () => lastWithdrawal.set(undefined),
    type: (text: string) => correct(onTyping(text, amount)),
    clear: () => setAmount(''),
    leaveField: () => correct(onLeaving(amount, limit)),
    takeAll: () => locked(takeAll),
    submit,
    confirm: () => locked(addWithrawal),
  };
}

export type WithdrawalModel = ReturnType<typeof useCashWithdrawal>;
