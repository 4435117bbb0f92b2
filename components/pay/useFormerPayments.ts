import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import { useAppEvent } from '#/core/events/useAppEvent';
import { closeScreen } from '#/core/navigation/navigate';
import { useOnFront } from '#/core/navigation/useOnFront';
import type { LookUp } from '#/core/orders/fates';
import { forget, note, openPayOrders, owesResult, paymentOf } from '#/core/pay/ledger';
import { showResult } from '#/core/pay/payOnce';
import { type Answer, askOpen, hasResult } from '#/core/pay/standing';
import { isRefused, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

export interface Purchase {
  /** Names what is bought. Whatever was submitted under the same name is asked about first. */
  buys: string;
  /** There is more of it than an earlier form has submitted, so only this form's own submissions count. */
  isPlentiful?: boolean;
  /** It is bought beside the order that its pay orders name. */
  isAddition?: boolean;
  lookUp?: LookUp;
  /**
   * For a submission that holds what it buys: makes another pay order for it, should the service close the first. `send` is
   * handed such a submission, and gives it up before it makes the next.
   */
  billAnew?(payOrderId: string): Promise<Outcome<string> | undefined>;
  /** The header title of the page that follows the payment. */
  title?: string;
  /** The screen shows what has been bought. Any other is a filled form, and leaves the stack once it is paid. */
  stays?: boolean;
  /** For what has to go with the form. */
  onLeave?(): void;
  /** Loads again what a payment changes. */
  reload?(): unknown;
}

/** What was submitted before, and waits for its money. */
export interface Former {
  payOrderId: string;
  /** A payer was opened, who may yet take it. The user has not gone on in spite of that. */
  isWithPayer: boolean;
  /** Its cashier would take nothing. */
  isClosed: boolean;
}

interface Submitted extends Answer {
  submitted: string;
}

/** A payer who never answers must not stop a form for good: the user is asked. */
const canWait = ({ standing, isWithPayer }: Answer) =>
  standing === 'unpaid' || (standing === 'silent' && isWithPayer);

/**
 * What this form, or an earlier one for the same, has submitted. The form closes once its own has been paid for: going back
 * must not lead to a second payment.
 */
export function useFormerPayments({ buys, isPlentiful, title, stays, ...purchase }: Purchase) {
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const [own] = useState(() => new Set<string>());
  const isOwn = (payOrderId: string) => own.has(payOrderId);

  function leave() {
    if (stays || !route) return;
    closeScreen(route.key);
    purchase.onLeave?.();
  }

  const isStale = useRef(false);
  function lookAgain() {
    if (!isStale.current && openPayOrders(buys).length === 0) return;
    isStale.current = false;
    purchase.reload?.();
  }
  // Nothing tells of a payment that an outside payer completes after the user has left the cashier.
  useOnFront(lookAgain);

  useAppEvent('PayOrderCharged', async (charged) => {
    isStale.current = true;
    const isInFront = navigation?.isFocused();
    // Whoever has come back here before anybody could say would order it once more.
    if (isOwn(charged) && !(isInFront && stays)) {
      if (isInFront) tell(charged);
      return leave();
    }
    // In front, the next press tells.
    if (isInFront) return lookAgain();
    // Any "立即支付" makes a pay order of its own, which can have paid for the same.
    const answers = await askOpen(buys, isOwn);
    if (answers.some(({ standing }) => standing === 'paid')) leave();
  });

  /** False for a user who has gone on: the next press tells them. */
  function tell(payOrderId: string) {
    if (!navigation?.isFocused()) return false;
    if (owesResult(paymentOf(payOrderId))) showResult(payOrderId, title);
    else ToastUtil.showText('上一笔支付已提交，请核对后再操作');
    return true;
  }

  /** What the pay service has closed can go on holding its goods. */
  async function renew(answer: Submitted): Promise<Submitted> {
    const { buys, choice, businessId } = paymentOf(answer.submitted);
    const made = await purchase.billAnew?.(answer.submitted);
    if (!made) return answer;
    if (!made.ok) return { ...answer, standing: isRefused(made) ? 'unpaid' : 'silent' };
    // Without its name this can be another order of the same goods.
    note(made.data, { buys, choice: businessId && choice, businessId });
    if (isOwn(answer.submitted)) own.add(made.data);
    forget(answer.submitted);
    return { ...answer, submitted: made.data, payOrderId: made.data, standing: 'unpaid', isClosed: false };
  }

  /** What has become of it for this form. */
  async function lookAt(answer: Submitted): Promise<Submitted> {
    const { submitted, standing, payOrderId, isClosed } = answer;
    // Whoever has seen it paid, and then opened this form, wants more of it.
    if (standing === 'paid' && !owesResult(paymentOf(payOrderId)) && !isOwn(submitted))
      return { ...answer, standing: 'closed' };
    if (hasResult(standing)) return answer;
    const { businessId } = paymentOf(submitted);
    const fate = businessId && (await purchase.lookUp?.(businessId));
    if (fate) return { ...answer, standing: fate };
    return isClosed ? renew(answer) : answer;
  }

  /**
   * What waits for its money. Nothing when some of it has been paid, or may have been, or nobody can say: then the user has
   * been told, and the press ends.
   */
  async function findOpen(): Promise<Former[] | undefined> {
    // Some forms have closed what was pressed, so nothing else shows that they wait.
    const hideLoading = openPayOrders(buys).length > 0 ? ToastUtil.showLoadingWithText('') : undefined;
    const answers = await askOpen(buys, isPlentiful ? isOwn : undefined);
    const asked = await Promise.all(answers.map(lookAt));
    hideLoading?.();
    for (const { submitted, standing, payOrderId } of asked) {
      const isTold = hasResult(standing) && tell(payOrderId);
      if (standing === 'closed' || (standing === 'paid' && isTold)) forget(submitted);
      if (standing === 'paid' && isOwn(submitted)) leave();
    }
    const open = asked.filter(({ standing }) => standing !== 'closed');
    if (!open.every(canWait)) return undefined;
    return open.map(({ submitted, isWithPayer, isClosed }) => ({
      payOrderId: submitted,
      isWithPayer: isWithPayer && !paymentOf(submitted).isLeft,
      isClosed,
    }));
  }

  return {
    findOpen,
    isOwn,
    /** For what this form submits, or leads back to. */
    claim: (payOrderId: string) => void own.add(payOrderId),
  };
}
