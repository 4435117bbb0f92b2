import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import { useAppEvent } from '#/core/events/useAppEvent';
import { closeScreen } from '#/core/navigation/navigate';
import { useOnFront } from '#/core/navigation/useOnFront';
import type { PayStateLookUp } from '#/core/orders/payStates';
import {
  forgetPurchase,
  hasUnseenResult,
  openPayOrders,
  paymentOf,
  recordPayment,
} from '#/core/pay/paymentRecords';
import { type Answer, askOpenPayments, hasResult } from '#/core/pay/paymentState';
import { showResult } from '#/core/pay/payOnce';
import { isRefused, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

export interface Purchase {
  /** Identifies what is bought. Before a new submission, all earlier ones with the same `buys` are checked. */
  buys: string;
  /** The same thing can be bought several times, so only this form's own submissions are checked. */
  allowsSeveral?: boolean;
  /** It is bought in addition to an order, such as insurance. Its pay orders name that order. */
  isAddition?: boolean;
  lookUp?: PayStateLookUp;
  /**
   * For a submission that holds its goods. Makes another pay order for it after the service has closed the first.
   * `send` then gets the former submission, and must cancel it before it makes a new one.
   */
  renewPayOrder?(payOrderId: string): Promise<Outcome<string> | undefined>;
  /** The header title of the page that follows the payment. */
  title?: string;
  /** The screen shows what has been bought, so it stays open. Other screens are filled forms, and close once paid. */
  stays?: boolean;
  /** Called when the paid form closes. Close the screens that belong to the form here. */
  onLeave?(): void;
  /** Loads again what a payment changes. */
  reload?(): unknown;
}

/** An earlier submission that is not paid yet. */
export interface Former {
  payOrderId: string;
  /** A provider may still take the money, and the user has not chosen to submit again anyway. */
  mayBePaid: boolean;
  /** Its pay order is closed: the service takes no more money for it. */
  isClosed: boolean;
}

interface Submitted extends Answer {
  submitted: string;
}

/** Whether the press can go on. A provider that never answers must not block a form, so the user is asked instead. */
const canGoOn = ({ state, mayBePaid }: Answer) => state === 'unpaid' || (state === 'unknown' && mayBePaid);

/**
 * Tracks what this form, and earlier forms for the same purchase, have submitted. The form closes once its own
 * submission is paid, so that the user can't go back and pay twice.
 */
export function useFormerPayments({ buys, allowsSeveral, title, stays, ...purchase }: Purchase) {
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
  // No event reports a payment that an outside provider completes after the user has left the cashier.
  useOnFront(lookAgain);

  useAppEvent('PayOrderCharged', async (charged) => {
    isStale.current = true;
    const isInFront = navigation?.isFocused();
    // Close this form, or the user would order once more. They may have come back to it before the payment was
    // confirmed.
    if (isOwn(charged) && !(isInFront && stays)) {
      if (isInFront) tell(charged);
      return leave();
    }
    // In front, only reload. The next press tells the user about the payment.
    if (isInFront) return lookAgain();
    // Each "立即支付" makes its own pay order, so `charged` may have paid for what this form submitted.
    const answers = await askOpenPayments(buys, isOwn);
    if (answers.some(({ state }) => state === 'paid')) leave();
  });

  /**
   * Tells the user about an earlier payment. Returns false if they have left this screen: the next press tells them.
   */
  function tell(payOrderId: string) {
    if (!navigation?.isFocused()) return false;
    if (hasUnseenResult(paymentOf(payOrderId))) showResult(payOrderId, title);
    else ToastUtil.showText('上一笔支付已提交，请核对后再操作');
    return true;
  }

  /** Makes a new pay order if the service has closed the former one, but the submission still holds its goods. */
  async function renew(answer: Submitted): Promise<Submitted> {
    const { buys, choice, businessId } = paymentOf(answer.submitted);
    const made = await purchase.renewPayOrder?.(answer.submitted);
    if (!made) return answer;
    if (!made.ok) return { ...answer, state: isRefused(made) ? 'unpaid' : 'unknown' };
    // Without a `businessId` this may be another order of the same goods, so its choice is unknown.
    recordPayment(made.data, { buys, choice: businessId && choice, businessId });
    if (isOwn(answer.submitted)) own.add(made.data);
    forgetPurchase(answer.submitted);
    return { ...answer, submitted: made.data, payOrderId: made.data, state: 'unpaid', isClosed: false };
  }

  /** Adapts the answer to this form: what was submitted may have been paid or cancelled elsewhere. */
  async function lookAt(answer: Submitted): Promise<Submitted> {
    const { submitted, state, payOrderId, isClosed } = answer;
    // The user had seen this payment's result before opening this form, so they want to buy more.
    if (state === 'paid' && !hasUnseenResult(paymentOf(payOrderId)) && !isOwn(submitted))
      return { ...answer, state: 'closed' };
    if (hasResult(state)) return answer;
    const { businessId } = paymentOf(submitted);
    const result = businessId && (await purchase.lookUp?.(businessId));
    if (result) return { ...answer, state: result };
    return isClosed ? renew(answer) : answer;
  }

  /**
   * Returns the unpaid submissions. Returns `undefined` if one is paid or being charged, or if nothing is known about
   * it. The user has then been told, and the press must end.
   */
  async function findOpen(): Promise<Former[] | undefined> {
    // Show a spinner: some forms have closed the dialog with the pressed button, so nothing else shows the work.
    const hideLoading = openPayOrders(buys).length > 0 ? ToastUtil.showLoadingWithText('') : undefined;
    const answers = await askOpenPayments(buys, allowsSeveral ? isOwn : undefined);
    const asked = await Promise.all(answers.map(lookAt));
    hideLoading?.();
    for (const { submitted, state, payOrderId } of asked) {
      const isTold = hasResult(state) && tell(payOrderId);
      if (state === 'closed' || (state === 'paid' && isTold)) forgetPurchase(submitted);
      if (state === 'paid' && isOwn(submitted)) leave();
    }
    const open = asked.filter(({ state }) => state !== 'closed');
    if (!open.every(canGoOn)) return undefined;
    return open.map(({ submitted, mayBePaid, isClosed }) => ({
      payOrderId: submitted,
      mayBePaid: mayBePaid && !paymentOf(submitted).isLeft,
      isClosed,
    }));
  }

  return {
    findOpen,
    isOwn,
    /** Marks a pay order as this form's own: the form closes once it is paid. */
    addOwn: (payOrderId: string) => void own.add(payOrderId),
  };
}
