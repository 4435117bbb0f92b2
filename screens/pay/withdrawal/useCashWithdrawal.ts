import { useState } from 'react';
import { WITHDRAW_PURPOSE, withdrawApi } from '#/core/api/newpay/withdraw';
import { appEvents } from '#/core/events/appEvents';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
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
import { useWithdrawTerms } from './useWithdrawTerms';

const THROTTLE_MS = 1000;

/** What the dialog shows is what is sent, whatever becomes of the form behind it. */
interface Withdrawal {
  userBankCardId: string;
  money: string;
  feeLine: string;
}

export function useCashWithdrawal() {
  const isMounted = useIsMounted();
  const terms = useWithdrawTerms();
  const { card, limit, freeQuota } = terms;
  const [amount, setAmount] = useState('');
  /** The last withdrawal got no answer, and the user has yet to read so. */
  const [isInDoubt, setInDoubt] = useState(false);
  const verification = useVerification<Withdrawal>({
    purpose: WITHDRAW_PURPOSE,
    waitingSuffix: 'S重新获取',
    againLabel: '重新获取',
  });
  // The dialog closes as the withdrawal goes out, so the form's button shares its lock.
  const locked = useSubmitLock((work: () => Promise<void>) => work());

  function correct(correction: Correction | undefined) {
    if (!correction) return;
    setAmount(correction.amount);
    if (correction.toast) ToastUtil.showText(correction.toast);
  }

  async function askToVerify() {
    dismissKeyboard();
    const correction = onSubmitting(amount, limit);
    if (correction) return correct(correction);
    if (!card) return ToastUtil.showText('请选择银行卡');

    const money = withinMost(amount);
    ToastUtil.showLoading();
    await verification.open({ userBankCardId: card.Id, money, feeLine: feeLine(money, card, freeQuota) });
    ToastUtil.hideAllTips();
  }

  async function addWithrawal() {
    const { payment, text: verifyCode, way: verifyWay } = verification;
    if (!payment || !isFilled(verifyCode)) return;
    verification.hide();
    verification.clearSoon();

    const { userBankCardId, money } = payment;
    const result = await call(withdrawApi.add, { userBankCardId, money, verifyCode, verifyWay });
    appEvents.emit('BalanceWithdrawn');
    if (!isMounted()) return;
    // Unheard, the money may have left: the next press must not send the same amount, and the new limits tell.
    if (result.ok || isUnheard(result)) setAmount('');
    if (!result.ok) {
      setInDoubt(isUnheard(result));
      return terms.reload();
    }
    NavigationHelper.pushNextComponent('CashWithdrawalResult', '提现', {
      datas: resultRows(result.data ?? {}),
    });
  }

  const submit = useThrottledPress(() => locked(askToVerify), THROTTLE_MS);

  return {
    terms,
    amount,
    feeLine: feeLine(amount, card, freeQuota),
    verification,
    isBusy: locked.busy,
    isInDoubt,
    dismissDoubt: () => setInDoubt(false),
    type: (text: string) => correct(onTyping(text, amount)),
    clear: () => setAmount(''),
    leaveField: () => correct(onLeaving(amount, limit)),
    takeAll: () => correct(limit === undefined ? undefined : onTakingAll(amount, limit)),
    submit,
    confirm: () => locked(addWithrawal),
  };
}

export type WithdrawalModel = ReturnType<typeof useCashWithdrawal>;
