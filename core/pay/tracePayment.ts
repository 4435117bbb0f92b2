import { PAID, type PayResultState, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { inTime } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import {
  isCharged,
  noteDeclined,
  noteSent,
  payersOf,
  recallSent,
  sentFor,
  sentPayOrders,
} from '#/core/pay/sentPayments';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isUnheard, type Outcome } from '#/core/request/outcome';
import { forOwner } from '#/core/session/owner';

type PayState = Outcome<PayResultState>;

export interface Trace {
  payOrderId: string;
  state: PayState;
}

const QUIET = { quiet: true };

/** How long each payer is waited for where the user can go on without an answer. */
const PATIENCE_MS = 5000;

/** Nothing goes on in the name of another user who logs in meanwhile, as after any call. */
const heardInTime = (answer: Promise<PayState>) =>
  forOwner(inTime(answer, PATIENCE_MS, { ok: false, kind: 'transport' }));

const isPaid = (state: PayState) => state.ok && state.data?.State === PAID;

/** The money is there, or is on its way and can no longer be stopped. */
export const isTaken = (state: PayState) =>
  isPaid(state) || (state.ok && state.data?.State === CardPayStatus.InProgress);

export const isUnpaid = (state: PayState) => state.ok && !isTaken(state);

/**
 * Whether the result page is the next one to see. A bank that is still deciding after that page has been left keeps nobody
 * from paying: the cashier asks whether they want to.
 */
export const hasResult = ({ payOrderId, state }: Trace) =>
  isPaid(state) || (state.ok && isCharged(payOrderId));

/** What to heed of several answers: money that is there, then money on its way, then a silence. */
const mostTelling = (traces: Trace[]) =>
  [isPaid, isTaken, isUnheard].map((says) => traces.find(({ state }) => says(state))).find(Boolean);

const inProgress = (known: PayResultState): PayState => ({
  ok: true,
  data: { ...known, State: CardPayStatus.InProgress },
});

async function askBank(
  payOrderId: string,
  VelThirdOrderId: string,
  known: PayResultState,
  options: CallOptions,
): Promise<PayState> {
  const charge = await call(quickPayApi.payResult, { VelThirdOrderId }, options);
  if (!charge.ok) return charge;
  const status = charge.data?.PayStatus;
  if (status === CardPayStatus.Paid) return { ok: true, data: { ...known, State: PAID } };
  if (status === CardPayStatus.InProgress) return inProgress(known);
  if (status === CardPayStatus.Failed) noteDeclined(payOrderId);
  return { ok: true, data: known };
}

/** A payer can have the money while its notice to the platform is late, or lost. So each one is asked as well. */
async function ask(payOrderId: string, isBrief = false): Promise<Trace> {
  const { payers, cardCharge, state } = sentFor(payOrderId);
  if (state?.State === PAID) return { payOrderId, state: { ok: true, data: state } };
  const known = await call(payResultApi.state, { OrderId: payOrderId }, QUIET);
  if (known.ok) noteSent(payOrderId, { state: known.data });
  if (!known.ok || isPaid(known)) return { payOrderId, state: known };

  const options = isBrief ? { isSilent: true } : QUIET;
  const asked: Promise<PayState>[] = [
    ...payers
      .filter(Boolean)
      .map((velThirdOrderId) => call(payResultApi.askPayer, { velThirdOrderId }, options)),
    ...(cardCharge ? [askBank(payOrderId, cardCharge, known.data, options)] : []),
  ];
  const heard = asked.map(async (answer) => {
    const state = await answer;
    // One that comes too late for this question is known to the next.
    if (state.ok && isPaid(state)) noteSent(payOrderId, { state: state.data });
    return state;
  });
  const answers = await Promise.all(isBrief ? heard.map(heardInTime) : heard);
  if (isCharged(payOrderId)) answers.push(inProgress(known.data));
  const trace = mostTelling([known, ...answers].map((answer) => ({ payOrderId, state: answer })));
  return trace ?? { payOrderId, state: known };
}

/** What a pay order has paid for, once that is known. What is added to an order leaves the order itself unpaid. */
export function businessPaidBy(payOrderId: string) {
  const { state, isAddition } = sentFor(payOrderId);
  return state?.State === PAID && !isAddition ? businessOrderIdOf(state) : undefined;
}

function isForAnother(payOrderId: string, businessIds: readonly string[]) {
  const { state, isAddition } = sentFor(payOrderId);
  return isAddition || (state && !businessIds.includes(businessOrderIdOf(state)));
}

/** Until it is known what a form buys, only that form asks: nobody else would pass the answer on. */
function isLeftToForm(payOrderId: string) {
  const { buys, state } = sentFor(payOrderId);
  return Boolean(buys && !state);
}

/**
 * The pay order by which any of these businesses has been paid, or may have been; else one about which somebody gave no
 * answer. Every "立即支付" makes another pay order, and the payers of each can take the money. A cashier leaves out its own
 * pay order, and waits for the slowest payer, since it is about to take money.
 */
export async function traceBusiness(businessIds: readonly string[], except?: string) {
  await recallSent();
  const isRelated = (payOrderId: string) =>
    payOrderId !== except && !isLeftToForm(payOrderId) && !isForAnother(payOrderId, businessIds);
  const traces = await Promise.all(
    sentPayOrders()
      .filter(isRelated)
      .map((each) => ask(each, !except)),
  );
  // Only the answer tells what a pay order is for.
  return mostTelling(traces.filter(({ payOrderId }) => isRelated(payOrderId)));
}

/** Follows a pay order, and all others for the same business, to whoever has the money. */
export async function tracePayment(payOrderId: string): Promise<Trace> {
  const trace = await ask(payOrderId);
  const { state } = trace;
  const businessId = state.ok && !isPaid(state) && businessOrderIdOf(state.data);
  if (!businessId || sentFor(payOrderId).isAddition) return trace;
  const other = await traceBusiness([businessId], payOrderId);
  return (other && mostTelling([trace, other])) ?? trace;
}

export const stateOfPayOrder = async (payOrderId: string) => (await tracePayment(payOrderId)).state;

/** Whether an outside payer may yet take the money for any of these businesses, as far as was known when they were traced. */
export const isBusinessWithPayer = (businessIds: readonly string[]) =>
  sentPayOrders().some((each) => payersOf(each).length > 0 && !isForAnother(each, businessIds));

/** The same for what a pay order buys. */
export function isWithPayer(payOrderId: string) {
  const { isAddition, payers, state } = sentFor(payOrderId);
  // The others were for the order itself.
  return isAddition ? payers.length > 0 : isBusinessWithPayer([businessOrderIdOf(state ?? null)]);
}

/** The pay orders for a thing that have been sent off, also by a form that was closed since, and may yet be paid. */
export async function sentToBuy(what: string) {
  await recallSent();
  return sentPayOrders().filter((payOrderId) => {
    const { buys, state } = sentFor(payOrderId);
    return buys === what && state?.State !== PAID;
  });
}

export const DIAMONDS = '钻石兑换';

/** Tells of diamonds that have been paid for since anybody asked, and gives the last pay order of those. */
export async function hearOfDiamonds(except?: string) {
  const open = (await sentToBuy(DIAMONDS)).filter((payOrderId) => payOrderId !== except);
  const paid = (await Promise.all(open.map((each) => ask(each)))).filter(hasResult);
  for (const { payOrderId } of paid) appEvents.emit('PayOrderCharged', payOrderId);
  return paid.at(-1)?.payOrderId;
}
