import { useRef } from 'react';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { payResultApi } from '#/core/api/newpay/payResult';
import { appEvents } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { noteSent, sentFor } from '#/core/pay/sentPayments';
import { businessPaidBy, isTaken, isWithPayer, sentToBuy, stateOfPayOrder } from '#/core/pay/tracePayment';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

export type Fate = 'unpaid' | 'paid' | 'cancelled';

/** What a form has submitted, and still owes the money for. */
export interface Submission {
  /**
   * All that the user had chosen, as text: it tells a corrected form from the same one. Missing in what an earlier form
   * has left.
   */
  readonly choice?: string;
  /** What the service wants paid. */
  readonly parameters?: PayParameters | null;
  /** Missing for as long as none could be made. */
  payOrderId?: string;
  /** Such as the order. Known once the pay service has been asked. */
  businessId?: string;
}

export interface SubmissionRules {
  /** One of them has been paid. */
  onPaid(): void;
  /** No pay order can be made for one any more, so nothing tells what has become of it. */
  onLost?(): void;
  /**
   * Names what they buy, where that shows nowhere before it is paid. A payer's notice can be late, so a form that is opened
   * anew asks after what an earlier one has sent off.
   */
  buys?: string;
  /** They buy something beside the order that their pay orders name. */
  isAddition?: boolean;
  /** Tells what has become of the business, where that can be paid or cancelled from elsewhere. */
  lookUpFate?: (businessId: string) => Promise<Fate | undefined>;
}

/** What a form has submitted, what it owes, and what became of it. */
export function useSubmissions({ onPaid, onLost, buys, isAddition, lookUpFate }: SubmissionRules) {
  const owed = useRef<readonly Submission[]>([]);
  const isRecalled = useRef(false);

  function forget(gone: Submission) {
    owed.current = owed.current.filter((each) => each !== gone);
  }

  /** Each "立即支付" elsewhere makes a pay order of its own, which can have paid for the same. */
  function isPaidBy(payOrderId: string, each: Submission) {
    if (each.payOrderId === payOrderId) return true;
    return !isAddition && Boolean(each.businessId) && each.businessId === businessPaidBy(payOrderId);
  }

  function heedCharge(payOrderId: string) {
    const paid = owed.current.filter((each) => isPaidBy(payOrderId, each));
    paid.forEach(forget);
    if (paid.length > 0) onPaid();
  }

  async function learnBusiness(submission: Submission) {
    const { payOrderId: OrderId } = submission;
    if (!OrderId) return;
    const state = await call(payResultApi.state, { OrderId }, { isSilent: true });
    if (state.ok) submission.businessId = businessOrderIdOf(state.data);
  }

  useAppEvent('PayOrderCharged', async (payOrderId) => {
    heedCharge(payOrderId);
    const unknown = owed.current.filter(({ businessId }) => !businessId);
    if (isAddition || unknown.length === 0 || !businessPaidBy(payOrderId)) return;
    await Promise.all(unknown.map(learnBusiness));
    heedCharge(payOrderId);
  });

  function noteBilled(submission: Submission, payOrderId: string) {
    submission.payOrderId = payOrderId;
    if (buys || isAddition) noteSent(payOrderId, { buys, isAddition });
  }

  async function bill(submission: Submission) {
    const made = await makePayOrder(submission.parameters);
    if (made.ok) noteBilled(submission, made.data);
    return made;
  }

  async function recallEarlier() {
    if (!buys || isRecalled.current) return;
    isRecalled.current = true;
    const earlier = await sentToBuy(buys);
    owed.current = earlier.map((payOrderId) => ({ payOrderId }));
  }

  /** Gives nothing when nobody can say. */
  async function fateOf(each: Submission): Promise<Fate | undefined> {
    if (!each.payOrderId) {
      const made = await bill(each);
      if (isUnheard(made)) return undefined;
      if (!made.ok) onLost?.();
    }
    if (!each.payOrderId) return 'cancelled';
    const state = await stateOfPayOrder(each.payOrderId);
    if (isTaken(state)) return 'paid';
    const known = sentFor(each.payOrderId).state;
    // A payer who never answers must not stop the form for good. The user is asked before any money moves.
    if (isUnheard(state) && !(known && isWithPayer(each.payOrderId))) return undefined;
    if (!known) return 'unpaid';
    each.businessId = businessOrderIdOf(known);
    const fate = (await lookUpFate?.(each.businessId)) ?? 'unpaid';
    // Whoever has closed a form has given up what its payer says is unpaid.
    return fate === 'unpaid' && state.ok && each.choice === undefined ? 'cancelled' : fate;
  }

  return {
    forget,

    /** The one of this very choice. */
    find: (choice: unknown) => owed.current.find((each) => each.choice === JSON.stringify(choice)),
    last: () => owed.current.at(-1),
    /** The last one for which an outside payer may still take the money. */
    lastWithPayer: (except?: Submission) =>
      owed.current.findLast(
        (each) => each !== except && each.payOrderId !== undefined && isWithPayer(each.payOrderId),
      ),

    /** Notes what a service has taken and wants paid, and makes its pay order, unless the service has. */
    async add(choice: unknown, parameters: Submission['parameters'], payOrderId?: string) {
      const submission: Submission = { choice: JSON.stringify(choice), parameters };
      owed.current = [...owed.current, submission];
      if (payOrderId) noteBilled(submission, payOrderId);
      else await bill(submission);
      return submission;
    },

    /**
     * Ask before anything more is paid or submitted: they can have been paid, by a payer who was late too, or cancelled
     * elsewhere. One that has been paid is announced, and so forgotten.
     */
    async areKnownUnpaid() {
      await recallEarlier();
      const asked = owed.current;
      const fates = await Promise.all(asked.map(fateOf));
      for (const [index, each] of asked.entries()) {
        if (fates[index] === 'cancelled') forget(each);
        if (fates[index] === 'paid' && each.payOrderId) appEvents.emit('PayOrderCharged', each.payOrderId);
      }
      // One can have been paid, and forgotten, while another was asked about.
      const isOpen = (each: Submission) => owed.current.includes(each);
      return asked.every(
        (each, index) => fates[index] === 'cancelled' || (fates[index] === 'unpaid' && isOpen(each)),
      );
    },
  };
}

export type Submissions = ReturnType<typeof useSubmissions>;
