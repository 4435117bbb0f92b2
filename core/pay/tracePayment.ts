import { PAID, type PayResultState, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { appEvents } from '#/core/events/appEvents';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { isCharged, noteSent, payersOf, sentFor, sentPayOrders } from '#/core/pay/sentPayments';
import { call } from '#/core/request/call';
import { isUnheard, type Outcome } from '#/core/request/outcome';

type PayState = Outcome<PayResultState>;

export interface Trace {
  payOrderId: string;
  state: PayState;
}

const QUIET = { quiet: true };

const isPaid = (state: PayState) => state.ok && state.data?.State === PAID;

/** The money is there, or is on its way and can no longer be stopped. */
export const isTaken = (state: PayState) =>
  isPaid(state) || (state.ok && state.data?.State === CardPayStatus.InProgress);

/**
 * Whether the result page is the next one to see. A bank that is still deciding after that page has been left keeps nobody
 * from paying: the cashier asks whether they want to.
 */
export const hasResult = ({ payOrderId, state }: Trace) => isPaid(state) || isCharged(payOrderId);

async function askBank(VelThirdOrderId: string, known: PayResultState): Promise<PayState> {
  const charge = await call(quickPayApi.payResult, { VelThirdOrderId }, QUIET);
  if (!charge.ok) return charge;
  const status = charge.data?.PayStatus;
  if (status === CardPayStatus.Paid) return { ok: true, data: { ...known, State: PAID } };
  return { ok: true, data: status === CardPayStatus.InProgress ? { ...known, State: status } : known };
}

/** A payer can have the money while its notice to the platform is late, or lost. So each one is asked as well. */
async function ask(payOrderId: string): Promise<PayState> {
  const { payers, cardCharge, state } = sentFor(payOrderId);
  if (state?.State === PAID) return { ok: true, data: state };
  const known = await call(payResultApi.state, { OrderId: payOrderId }, QUIET);
  if (!known.ok) return known;
  noteSent(payOrderId, { state: known.data });
  if (isTaken(known)) return known;

  const questions = payers
    .filter(Boolean)
    .map((velThirdOrderId) => () => call(payResultApi.askPayer, { velThirdOrderId }, QUIET));
  if (cardCharge) questions.push(() => askBank(cardCharge, known.data));
  let silence: PayState | undefined;
  for (const question of questions.reverse()) {
    const answer = await question();
    if (answer.ok && answer.data?.State === PAID) noteSent(payOrderId, { state: answer.data });
    if (isTaken(answer)) return answer;
    if (isUnheard(answer)) silence = answer;
  }
  if (isCharged(payOrderId)) return { ok: true, data: { ...known.data, State: CardPayStatus.InProgress } };
  return silence ?? known;
}

function isForAnother(payOrderId: string, businessIds: readonly string[]) {
  const { state, isAddition } = sentFor(payOrderId);
  return isAddition || (state && !businessIds.includes(businessOrderIdOf(state)));
}

/**
 * The pay order by which any of these businesses has been paid, or may have been; else one about which somebody gave no
 * answer. Every "立即支付" makes another pay order, and the payers of each can take the money.
 */
export async function traceBusiness(businessIds: readonly string[], except?: string) {
  let silent: Trace | undefined;
  for (const payOrderId of sentPayOrders()) {
    if (payOrderId === except || isForAnother(payOrderId, businessIds)) continue;
    const state = await ask(payOrderId);
    // Only the answer tells what the pay order is for.
    if (isForAnother(payOrderId, businessIds)) continue;
    if (isTaken(state)) return { payOrderId, state };
    if (isUnheard(state)) silent = { payOrderId, state };
  }
  return silent;
}

/** Follows a pay order, and all others for the same business, to whoever has the money. */
export async function tracePayment(payOrderId: string): Promise<Trace> {
  const state = await ask(payOrderId);
  const isKnown = !state.ok || isTaken(state) || sentFor(payOrderId).isAddition;
  const businessId = isKnown ? '' : businessOrderIdOf(state.data);
  return (businessId && (await traceBusiness([businessId], payOrderId))) || { payOrderId, state };
}

export const stateOfPayOrder = async (payOrderId: string) => (await tracePayment(payOrderId)).state;

/** Whether an outside payer may yet take the money for what a pay order buys, as far as was known when it was traced. */
export function isWithPayer(payOrderId: string) {
  const businessIds = [businessOrderIdOf(sentFor(payOrderId).state ?? null)];
  return sentPayOrders().some(
    (each) => payersOf(each).length > 0 && (each === payOrderId || !isForAnother(each, businessIds)),
  );
}

/** Asks after every other payment that was sent off, and tells of those that have arrived meanwhile. */
export async function hearOfLatePayments(except: string) {
  for (const payOrderId of sentPayOrders()) {
    if (payOrderId === except || sentFor(payOrderId).state?.State === PAID) continue;
    const now = await ask(payOrderId);
    if (isPaid(now)) appEvents.emit('PayOrderCharged', payOrderId);
  }
}
