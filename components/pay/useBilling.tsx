import { useRef } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { createStore } from '#/core/hooks/createStore';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { amountDue } from '#/core/pay/amountDue';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { paymentOf, recordPayment } from '#/core/pay/paymentRecords';
import { askPayService } from '#/core/pay/paymentState';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isRefused, mayBeDone, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Former, type Purchase, useFormerPayments } from './useFormerPayments';

interface BillingSetup extends Purchase {
  /** The user's word for what is submitted, such as "订单". Dialogs and toasts use it. */
  what: string;
  /** The user's word for submitting. By default "提交". */
  verb?: string;
  /**
   * The list where the user can check a submission that got no answer. `showsUnpaid` tells whether the list also shows
   * unpaid submissions. Omit `list` if nothing exists before the payment.
   */
  list?: { name: string; open(): unknown; showsUnpaid: boolean };
}

/** The answer to a submission. Each service puts the pay parameters under another name. */
interface Bill {
  KeyValues?: PayParameters;
  PayParaInfo?: PayParameters;
  PayParam?: { KeyValues?: PayParameters };
  PayData?: PayParameters | null;
  /** Set by a service that makes the pay order itself. */
  payOrderId?: string;
}

/** Submits exactly what `read` returned. Returns `undefined` if there is nothing to pay. */
type Send<Choice> = (
  choice: Choice,
  former: Former | undefined,
) => Promise<Outcome<Bill | null | undefined> | undefined>;

/** The texts of a question about the former submission. `amount` is what that costs, such as "（¥20.00）", or "". */
type Question = (amount: string) => { title: string; message: string; main: string };

/** The `buys` of submissions that got no answer. Kept outside the form, which may have been closed since. */
const unanswered = createStore<readonly string[]>([]);

const parametersIn = ({ PayParam, KeyValues, PayParaInfo, PayData }: Bill) =>
  PayParam?.KeyValues ?? KeyValues ?? PayParaInfo ?? PayData;

/**
 * For a form whose every submission must be paid. The form stays open below the cashier, so that the user can go back
 * and correct it. Submitting the same choice again reopens its unpaid cashier. A corrected choice is paid instead of
 * the former one.
 *
 *     const billing = useBilling({ what: '保险', buys: `保险 ${orderId}` });
 *     const buy = useSubmitLock((isStillThere) =>
 *       billing.submit(isStillThere, readForm, (choice) => call(insuranceApi.buy, choice)),
 *     );
 */
export function useBilling({ what, verb, list, ...purchase }: BillingSetup) {
  const { buys, isAddition, title = '' } = purchase;
  const holdsGoods = purchase.renewPayOrder !== undefined;
  const forgetLostAnswer = () => unanswered.set(unanswered.get().filter((each) => each !== buys));
  const warning = useRepeatWarning(repeatTexts(what, list?.name ?? '', verb), () => {
    forgetLostAnswer();
    list?.open();
  });
  const decide = useDecision();
  const payments = useFormerPayments(purchase);
  /** Submitted and accepted, but its pay order could not be made yet. The next press tries again. */
  const unbilled = useRef<{ choice: unknown; parameters: PayParameters | null | undefined }>(undefined);

  function recordChoice(choice: unknown, payOrderId: string) {
    unbilled.current = undefined;
    payments.addOwn(payOrderId);
    recordPayment(payOrderId, { buys, isAddition, choice: JSON.stringify(choice) });
    // Ask now what the pay order is for, and record the answer. Once the pay order is closed, the service no longer
    // says.
    void askPayService(payOrderId, { isSilent: true });
    return payOrderId;
  }

  async function bill(choice: unknown, parameters: PayParameters | null | undefined) {
    unbilled.current = { choice, parameters };
    const made = await makePayOrder(parameters);
    if (made.ok) recordChoice(choice, made.data);
    return made;
  }

  /** Returns the unpaid submissions, or `undefined` if the press must end here. The user has then been told why. */
  async function findOpen() {
    if (unbilled.current) {
      const made = await bill(unbilled.current.choice, unbilled.current.parameters);
      if (!made.ok && !isRefused(made)) return undefined;
      // Without a pay order, nothing tells whether the submission still exists: the user is asked to look first.
      if (!made.ok && list?.showsUnpaid) warning.noteLostAnswer();
      unbilled.current = undefined;
    }
    return payments.findOpen();
  }

  function openCashier(payOrderId: string, isStillThere: IsStillThere) {
    if (!isStillThere()) return;
    dismissKeyboard();
    NavigationHelper.goModalCashDesk(true, payOrderId, title);
  }

  /**
   * Asks the user whether to go on without the former submission, or to pay that one instead. If the user goes on,
   * returns its pay orders that are still unpaid. Returns `undefined` if the press must end here.
   */
  async function askAboutFormer({ payOrderId }: Former, isStillThere: IsStillThere, question: Question) {
    const texts = question(await amountDue(payOrderId));
    if (!isStillThere()) return undefined;
    const decision = await decide({ ...texts, other: '支付上一笔' });
    const open = decision && (await findOpen());
    if (!open) return undefined;
    const { businessId } = paymentOf(payOrderId);
    // Include all pay orders of the former order: an order that holds its goods may have a new one by now. Pay orders
    // without a `businessId` are all for one order.
    const left = open.filter(
      (each) =>
        each.payOrderId === payOrderId ||
        (holdsGoods && paymentOf(each.payOrderId).businessId === businessId),
    );
    if (decision === 'main') return left;
    const payable = left.find(({ isClosed }) => !isClosed);
    if (payable) openCashier(payable.payOrderId, isStillThere);
    else ToastUtil.showText(`上一笔${what}已关闭，请重新${verb ?? '提交'}`);
    return undefined;
  }

  /** Asks whether to submit again, although a provider may have the money for the former submission. */
  async function maySubmitAgain(former: Former, isStillThere: IsStillThere) {
    const left = await askAboutFormer(former, isStillThere, (amount) => ({
      title: `上一笔${what}可能正在支付`,
      message: `上一笔${amount}已打开付款页面。如果您已经付款，请不要再次提交。`,
      main: '仍要提交',
    }));
    // Record the answer. Otherwise each later press would ask about this submission again.
    if (left) recordPayment(former.payOrderId, { isLeft: true });
    return left !== undefined;
  }

  /**
   * Submits the choice. First warns the user if this may be a repeat. Returns the pay order, if there is one to pay.
   */
  async function submitNew<Choice>(choice: Choice, former: Former | undefined, send: Send<Choice>) {
    // A former order without a `choice` was found by its goods: the unanswered submission made it, so don't warn.
    const isFound = former !== undefined && !paymentOf(former.payOrderId).choice;
    if (unanswered.get().includes(buys) && !isFound) warning.noteLostAnswer();
    if (!(await warning.mayAdd())) return undefined;
    forgetLostAnswer();
    const answer = await send(choice, former);
    if (list && answer && mayBeDone(answer)) {
      warning.noteLostAnswer();
      unanswered.set([...unanswered.get(), buys]);
    }
    if (!answer?.ok) return undefined;
    const { payOrderId, ...parameters } = answer.data ?? {};
    if (payOrderId) return recordChoice(choice, payOrderId);
    const made = await bill(choice, parametersIn(parameters));
    return made.ok ? made.data : undefined;
  }

  /** Finds an unpaid submission of the same choice. If it holds no goods, it counts only if it is this form's last. */
  function findSame(open: Former[], choice: unknown) {
    const last = open.findLast(({ payOrderId }) => payments.isOwn(payOrderId));
    return open.find(
      (each) =>
        !each.isClosed &&
        (holdsGoods || each === last) &&
        paymentOf(each.payOrderId).choice === JSON.stringify(choice),
    );
  }

  return {
    askAboutFormer,

    /**
     * Submits what the user has chosen, and opens the cashier. If the same choice is already submitted and unpaid, only
     * reopens its cashier.
     *
     * Calls `read` once the state of the former submission is known. Let `read` return the whole choice as plain data,
     * or `undefined` if the choice can't be sent. Await `submit` inside the screen's `useSubmitLock`.
     */
    async submit<const Choice>(
      isStillThere: IsStillThere,
      read: () => Choice | undefined | Promise<Choice | undefined>,
      send: Send<Choice>,
    ) {
      const open = await findOpen();
      const choice = open && (await read());
      if (!open || choice === undefined) return;
      // If an order holds the goods, paying it must close this form, even if an earlier form submitted the order.
      // Paying any other submission of an earlier form leaves this form open.
      if (holdsGoods) for (const { payOrderId } of open) payments.addOwn(payOrderId);
      const same = findSame(open, choice);
      const former = open.findLast((each) => each !== same && (holdsGoods || each.mayBePaid));
      if (former && !holdsGoods && !(await maySubmitAgain(former, isStillThere))) return;
      const payOrderId = same?.payOrderId ?? (await submitNew(choice, former, send));
      if (payOrderId) openCashier(payOrderId, isStillThere);
    },
  };
}

export type Billing = ReturnType<typeof useBilling>;
