import { PAID, type PayResultState, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { appEvents } from '#/core/events/appEvents';
import { createStore } from '#/core/hooks/createStore';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import { call } from '#/core/request/call';
import { isUnheard, type Outcome } from '#/core/request/outcome';

/** What the cashier has sent off for a pay order. */
interface Sent {
  /** The ids by which outside payers know it. Each that was opened can still take the money. */
  payers: readonly string[];
  /** The last charge of a quick-pay card, on which its bank may still have to decide. */
  charge?: string;
  /** The service's last word, which also tells what is being paid for. */
  state?: PayResultState;
}

type PayState = Outcome<PayResultState>;

interface Trace {
  payOrderId: string;
  state: PayState;
}

const QUIET = { quiet: true };

const sent = createStore<ReadonlyMap<string, Sent>>(new Map());

function note(payOrderId: string, news: Partial<Sent>) {
  const known = sent.get().get(payOrderId) ?? { payers: [] };
  sent.set(new Map([...sent.get(), [payOrderId, { ...known, ...news }]]));
}

export const payersOf = (payOrderId: string) => sent.get().get(payOrderId)?.payers ?? [];

/** The cashier has handed a pay order to a payer, who may come without an id, or nobody knows whether it has. */
export function notePayer(payOrderId: string, velThirdOrderId = '') {
  const payers = new Set([...payersOf(payOrderId), velThirdOrderId].filter(Boolean));
  note(payOrderId, { payers: [...payers] });
}

export const noteCharge = (payOrderId: string, charge: string) => note(payOrderId, { charge });

/** Without anything sent there is nothing to ask after. */
export const hasSentPayments = () => sent.get().size > 0;

/** The money is there, or a card's bank has yet to decide on it. */
export const isTaken = (state: PayState) =>
  state.ok && (state.data?.State === PAID || state.data?.State === CardPayStatus.InProgress);

async function askBank(VelThirdOrderId: string, known: PayResultState): Promise<PayState> {
  const charge = await call(quickPayApi.payResult, { VelThirdOrderId }, QUIET);
  if (!charge.ok) return charge;
  const status = charge.data?.PayStatus;
  if (status === CardPayStatus.Paid) return { ok: true, data: { ...known, State: PAID } };
  return { ok: true, data: status === CardPayStatus.InProgress ? { ...known, State: status } : known };
}

/** A payer can have the money while its notice to the platform is late, or lost. So each one is asked as well. */
async function ask(payOrderId: string): Promise<PayState> {
  const { payers, charge, state } = sent.get().get(payOrderId) ?? { payers: [] };
  if (state?.State === PAID) return { ok: true, data: state };
  const known = await call(payResultApi.state, { OrderId: payOrderId }, QUIET);
  if (!known.ok) return known;
  const remember = (state: PayResultState) => sent.get().has(payOrderId) && note(payOrderId, { state });
  remember(known.data);
  if (isTaken(known)) return known;

  let silence: PayState | undefined;
  const questions = payers.map(
    (velThirdOrderId) => () => call(payResultApi.askPayer, { velThirdOrderId }, QUIET),
  );
  if (charge) questions.push(() => askBank(charge, known.data));
  for (const question of questions.reverse()) {
    const answer = await question();
    if (answer.ok && isTaken(answer)) {
      remember(answer.data);
      return answer;
    }
    if (isUnheard(answer)) silence = answer;
  }
  return silence ?? known;
}

/**
 * The pay order by which any of these businesses has been paid, or may have been; else one about which somebody gave no
 * answer. Every "立即支付" makes another pay order, and the payers of each can take the money.
 */
export async function traceBusiness(businessIds: readonly string[], except?: string) {
  const isMeant = (state: PayResultState) => businessIds.includes(businessOrderIdOf(state));
  let silent: Trace | undefined;
  for (const [payOrderId, { state: lastWord }] of sent.get()) {
    if (payOrderId === except || (lastWord && !isMeant(lastWord))) continue;
    const state = await ask(payOrderId);
    if (state.ok && isTaken(state) && isMeant(state.data)) return { payOrderId, state };
    if (isUnheard(state)) silent = { payOrderId, state };
  }
  return silent;
}

/** Follows a pay order, and all others for the same business, to whoever has the money. */
export async function tracePayment(payOrderId: string): Promise<Trace> {
  const state = await ask(payOrderId);
  const businessId = state.ok && !isTaken(state) ? businessOrderIdOf(state.data) : '';
  return (businessId && (await traceBusiness([businessId], payOrderId))) || { payOrderId, state };
}

export const stateOfPayOrder = async (payOrderId: string) => (await tracePayment(payOrderId)).state;

/** Asks after every other payment that was sent off, and tells of those that have arrived meanwhile. */
export async function hearOfLatePayments(except: string) {
  for (const [payOrderId, { state }] of sent.get()) {
    if (payOrderId === except || state?.State === PAID) continue;
    const now = await ask(payOrderId);
    if (now.ok && now.data?.State === PAID) appEvents.emit('PayOrderCharged', payOrderId);
  }
}
