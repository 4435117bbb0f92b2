import { useRef } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import { repeatTexts, useRepeatWarning } from '#/components/dialogs/useRepeatWarning';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { createStore } from '#/core/hooks/createStore';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { amountDue } from '#/core/pay/amountDue';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { note, paymentOf } from '#/core/pay/ledger';
import { askService } from '#/core/pay/standing';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isRefused, mayBeDone, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { type Former, type Purchase, useFormerPayments } from './useFormerPayments';

interface BillingSetup extends Purchase {
  /** What a submission makes, as the user calls it. */
  what: string;
  /** What the button does with it. */
  verb?: string;
  /** Where it shows, so that a user whose submission got no answer can look. Others make nothing before they are paid. */
  list?: { name: string; open(): unknown; showsUnpaid: boolean };
}

/** Where the services put what they want paid. */
interface Bill {
  KeyValues?: PayParameters;
  PayParaInfo?: PayParameters;
  PayParam?: { KeyValues?: PayParameters };
  PayData?: PayParameters | null;
  /** Of a service that makes the pay order itself. */
  payOrderId?: string;
}

/** Is handed what `read` gave, so that nothing else can go out. Gives nothing when there is nothing to pay. */
type Send<Choice> = (
  choice: Choice,
  former: Former | undefined,
) => Promise<Outcome<Bill | null | undefined> | undefined>;

/** Is handed what the former costs, as a remark. */
type Question = (amount: string) => { title: string; message: string; main: string };

/** What was to be bought by submissions that got no answer. The form can have been left since. */
const unheard = createStore<readonly string[]>([]);

const parametersIn = ({ PayParam, KeyValues, PayParaInfo, PayData }: Bill) =>
  PayParam?.KeyValues ?? KeyValues ?? PayParaInfo ?? PayData;

/**
 * For a form whose every submission is something to pay for. It stays below the cashier, for a user who changes their mind:
 * the same choice leads back to the cashier that waits for its money, and a corrected one is paid in place of the former.
 *
 *     const billing = useBilling({ what: '保险', buys: `保险 ${orderId}` });
 *     const buy = useSubmitLock((isStillThere) =>
 *       billing.submit(isStillThere, readForm, (choice) => call(insuranceApi.buy, choice)),
 *     );
 */
export function useBilling({ what, verb, list, ...purchase }: BillingSetup) {
  const { buys, isAddition, title = '' } = purchase;
  const holds = purchase.billAnew !== undefined;
  const warning = useRepeatWarning(repeatTexts(what, list?.name ?? '', verb), () => list?.open());
  const decide = useDecision();
  const payments = useFormerPayments(purchase);
  /** Taken by a service, but no pay order could be made for it yet. */
  const unbilled = useRef<{ choice: unknown; parameters: PayParameters | null | undefined }>(undefined);

  function enter(choice: unknown, payOrderId: string) {
    unbilled.current = undefined;
    payments.claim(payOrderId);
    note(payOrderId, { buys, isAddition, choice: JSON.stringify(choice) });
    // It tells what the pay order is for, which nobody could say once that is closed.
    void askService(payOrderId, { isSilent: true });
    return payOrderId;
  }

  async function bill(choice: unknown, parameters: PayParameters | null | undefined) {
    unbilled.current = { choice, parameters };
    const made = await makePayOrder(parameters);
    if (made.ok) enter(choice, made.data);
    return made;
  }

  /** What was submitted and waits for its money. Nothing when the press ends here, as the user has been told. */
  async function findOpen() {
    if (unbilled.current) {
      const made = await bill(unbilled.current.choice, unbilled.current.parameters);
      if (!made.ok && !isRefused(made)) return undefined;
      // Nothing tells any more what has become of it.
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
   * Asks whether to go on without the former, which can be paid instead. Gives what is left of it by then to a user who does;
   * nothing when the press ends here.
   */
  async function chooseAnew({ payOrderId }: Former, isStillThere: IsStillThere, question: Question) {
    const texts = question(await amountDue(payOrderId));
    if (!isStillThere()) return undefined;
    const decision = await decide({ ...texts, other: '支付上一笔' });
    const open = decision && (await findOpen());
    if (!open) return undefined;
    const { businessId } = paymentOf(payOrderId);
    // What holds its goods can have another pay order by now. Those that nobody can name yet are all for the same order.
    const left = open.filter(
      (each) =>
        each.payOrderId === payOrderId || (holds && paymentOf(each.payOrderId).businessId === businessId),
    );
    if (decision === 'main') return left;
    const payable = left.find(({ isClosed }) => !isClosed);
    if (payable) openCashier(payable.payOrderId, isStillThere);
    else ToastUtil.showText(`上一笔${what}已关闭，请重新${verb ?? '提交'}`);
    return undefined;
  }

  /** Whether to go on although a payer may have the money for the former, as only the user knows. */
  async function mayLeave(former: Former, isStillThere: IsStillThere) {
    const left = await chooseAnew(former, isStillThere, (amount) => ({
      title: `上一笔${what}可能正在支付`,
      message: `上一笔${amount}已打开付款页面。如果您已经付款，请不要再次提交。`,
      main: '仍要提交',
    }));
    // Otherwise each later press would ask about it once more.
    if (left) note(former.payOrderId, { isLeft: true });
    return left !== undefined;
  }

  /** Gives the pay order, if there is one to pay. */
  async function add<Choice>(choice: Choice, former: Former | undefined, send: Send<Choice>) {
    if (unheard.get().includes(buys)) warning.noteLostAnswer();
    if (!(await warning.mayAdd())) return undefined;
    unheard.set(unheard.get().filter((each) => each !== buys));
    const answer = await send(choice, former);
    if (list && answer && mayBeDone(answer)) {
      warning.noteLostAnswer();
      unheard.set([...unheard.get(), buys]);
    }
    if (!answer?.ok) return undefined;
    const { payOrderId, ...parameters } = answer.data ?? {};
    if (payOrderId) return enter(choice, payOrderId);
    const made = await bill(choice, parametersIn(parameters));
    return made.ok ? made.data : undefined;
  }

  /** The submission of this very choice. Unless it holds what it buys, it lapses once another has followed. */
  function findSame(open: Former[], choice: unknown) {
    const last = open.findLast(({ payOrderId }) => payments.isOwn(payOrderId));
    return open.find(
      (each) =>
        !each.isClosed &&
        (holds || each === last) &&
        paymentOf(each.payOrderId).choice === JSON.stringify(choice),
    );
  }

  return {
    chooseAnew,

    /**
     * Sends what the user has chosen, unless that waits for its money already, and opens its cashier. `read` gives all of it
     * as plain data, once it is known what became of the former submission; nothing when it cannot go out. Await it inside
     * the screen's `useSubmitLock`.
     */
    async submit<const Choice>(
      isStillThere: IsStillThere,
      read: () => Choice | undefined | Promise<Choice | undefined>,
      send: Send<Choice>,
    ) {
      const open = await findOpen();
      const choice = open && (await read());
      if (!open || choice === undefined) return;
      // Whoever pays for what holds the goods has bought them, and is done with this form. Anything else that an earlier one
      // has submitted leaves it as it is.
      if (holds) for (const { payOrderId } of open) payments.claim(payOrderId);
      const same = findSame(open, choice);
      const former = open.findLast((each) => each !== same && (holds || each.isWithPayer));
      if (former && !holds && !(await mayLeave(former, isStillThere))) return;
      const payOrderId = same?.payOrderId ?? (await add(choice, former, send));
      if (payOrderId) openCashier(payOrderId, isStillThere);
    },
  };
}

export type Billing = ReturnType<typeof useBilling>;
