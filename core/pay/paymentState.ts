import { payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { hasPassed, withTimeLimit } from '#/core/dates/spans';
import { startPoll } from '#/core/hooks/startPoll';
import {
  hasUnseenResult,
  isInDoubt,
  loadStoredPayments,
  mayBePaid,
  OWN_FUNDS,
  openPayOrders,
  paymentOf,
  recordAnswer,
  recordDeclined,
  recordNotTaken,
  recordPaid,
  sentPayOrders,
} from '#/core/pay/paymentRecords';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isRefused } from '#/core/request/outcome';
import { forCurrentUser } from '#/core/session/owner';

export type PaymentState =
  | 'paid'
  /** A card or the user's own funds are being charged. That can still fail. The result page waits for the answer. */
  | 'deciding'
  /** The service or a provider did not answer. */
  | 'unknown'
  | 'unpaid'
  /** The pay order can't be paid any more. */
  | 'closed';

/** Whether the money has been taken, or is being taken. If so, show the result page, and ask for no other payment. */
export const hasResult = (state: PaymentState | undefined) => state === 'paid' || state === 'deciding';

/** If several pay orders were asked about, the first state in this list counts. */
const STATE_PRIORITY: readonly PaymentState[] = ['paid', 'deciding', 'unknown', 'unpaid', 'closed'];

/** How long to wait for each provider where the user can go on without an answer. */
const PROVIDER_TIMEOUT_MS = 5000;

export interface Answer {
  state: PaymentState;
  /** The pay order with this state: not always the one asked about, since each "立即支付" makes a new one. */
  payOrderId: string;
  /** A provider was opened, or a charge sent, that may yet take the money. */
  mayBePaid: boolean;
  /** The pay order that was asked about takes no more money, even if `state` is that of another one. */
  isClosed: boolean;
}

/** Asks only the pay service, no provider. Asks even about a paid order, until we know what it was for. */
export async function askPayService(payOrderId: string, options: CallOptions): Promise<PaymentState> {
  const { isPaid, businessId } = paymentOf(payOrderId);
  if (isPaid && businessId) return 'paid';
  const answer = await call(payResultApi.state, { OrderId: payOrderId }, options);
  if (answer.ok) return recordAnswer(payOrderId, answer.data);
  return isRefused(answer) ? 'closed' : 'unknown';
}

/** Returns `undefined` if the provider cannot be asked, or the service refuses to. */
async function askProvider(payOrderId: string, velThirdOrderId: string): Promise<PaymentState | undefined> {
  if (!velThirdOrderId) return undefined;
  const answer = await call(payResultApi.askProvider, { velThirdOrderId }, { isSilent: true });
  if (answer.ok) return recordAnswer(payOrderId, answer.data);
  return isRefused(answer) ? undefined : 'unknown';
}

async function askBank(payOrderId: string, VelThirdOrderId: string) {
  const charge = await call(quickPayApi.payResult, { VelThirdOrderId }, { isSilent: true });
  const status = charge.ok ? charge.data?.PayStatus : undefined;
  if (status === CardPayStatus.Paid) recordPaid(payOrderId);
  if (status === CardPayStatus.Failed) recordDeclined(payOrderId, VelThirdOrderId);
}

/**
 * Returns 'unknown' after the time limit. Like `call`, never settles once another user has logged in, so that nothing
 * goes on in that user's name.
 */
const answerInTime = <Result>(answer: Promise<Result>, timeoutMs: number) =>
  forCurrentUser(withTimeLimit<Result | PaymentState>(answer, timeoutMs, 'unknown'));

/** No submission takes longer: one that must renew its session makes six requests of up to 30 seconds each. */
const SUBMISSION_LIMIT_MS = 200_000;

/**
 * Asks each provider and bank too: their notice to the platform can be late or lost. `known` is the service's answer.
 */
async function askProviders(
  payOrderId: string,
  known: PaymentState,
  timeoutMs: number,
): Promise<PaymentState> {
  const { providers, charges } = paymentOf(payOrderId);
  const cards = charges.filter((each) => each !== OWN_FUNDS);
  const [answers] = await Promise.all([
    Promise.all(providers.map((each) => answerInTime(askProvider(payOrderId, each), timeoutMs))),
    Promise.all(cards.map((each) => answerInTime(askBank(payOrderId, each), timeoutMs))),
  ]);
  const payment = paymentOf(payOrderId);
  if (payment.isPaid) return 'paid';
  // Once the user has seen the result page, an undecided charge doesn't block another payment: the user is asked first.
  if (payment.charges.length > 0) return hasUnseenResult(payment) ? 'deciding' : 'unknown';
  // If a provider can't say, the service's answer counts, unless the service has refused as well.
  const isAnyUnclear = answers.includes(undefined) || payment.isUnanswered;
  if (answers.includes('unknown') || (known === 'closed' && isAnyUnclear)) return 'unknown';
  // Not 'closed' if a provider was opened. It can still take the money, and the service may refuse only for now.
  return providers.length > 0 ? 'unpaid' : known;
}

async function askOne(
  payOrderId: string,
  timeoutMs: number,
  options: CallOptions = { quiet: true },
): Promise<Answer> {
  const known = await askPayService(payOrderId, options);
  const isOver = hasPassed(SUBMISSION_LIMIT_MS, paymentOf(payOrderId).since);
  if (known === 'unpaid' && isOver) recordNotTaken(payOrderId);
  const isSettled = known === 'paid' || known === 'unknown';
  const state = isSettled ? known : await askProviders(payOrderId, known, timeoutMs);
  return { state, payOrderId, mayBePaid: mayBePaid(paymentOf(payOrderId)), isClosed: known === 'closed' };
}

const FOLLOW_MS = 5000;
const FOLLOW_LIMIT_MS = 500_000;

/**
 * Call when the user leaves before the result of a charge is known. Polls until it is known, since other screens ask
 * for the money until the payment is reported.
 */
export function followCharge(payOrderId: string) {
  const isKnown = () => !isInDoubt(paymentOf(payOrderId));
  if (isKnown()) return;
  startPoll({
    intervalMs: FOLLOW_MS,
    limitMs: FOLLOW_LIMIT_MS,
    immediate: true,
    async onTick(poll) {
      if (!isKnown()) await askOne(payOrderId, PROVIDER_TIMEOUT_MS, { isSilent: true });
      if (isKnown()) poll.stop();
    },
  });
}

function sumUp(answers: Answer[]): Answer | undefined {
  const first = STATE_PRIORITY.map((state) => answers.find((answer) => answer.state === state)).find(Boolean);
  return first && { ...first, mayBePaid: answers.some((each) => each.mayBePaid) };
}

/**
 * Asks about all payments for something that is already submitted, such as an order or a bid. Returns `undefined` if
 * there are none. `timeoutMs` is how long to wait for each provider.
 */
export async function askPaymentsFor(
  businessIds: readonly string[],
  timeoutMs = PROVIDER_TIMEOUT_MS,
  except?: string,
) {
  await loadStoredPayments();
  function isFor(payOrderId: string) {
    const { businessId, isAddition } = paymentOf(payOrderId);
    // Paying for an addition leaves the order itself unpaid.
    return payOrderId !== except && !isAddition && (!businessId || businessIds.includes(businessId));
  }
  const answers = await Promise.all(
    sentPayOrders()
      .filter(isFor)
      .map((each) => askOne(each, timeoutMs)),
  );
  // If the service has answered without naming an order, the payment is for something else.
  const isNamed = ({ state, payOrderId }: Answer) =>
    state === 'unknown' || paymentOf(payOrderId).businessId !== undefined;
  return sumUp(answers.filter((answer) => isFor(answer.payOrderId) && isNamed(answer)));
}

/** Asks about a pay order, and about any other for the same thing. */
export async function askPaymentState(payOrderId: string, timeoutMs = PROVIDER_TIMEOUT_MS): Promise<Answer> {
  await loadStoredPayments();
  const own = await askOne(payOrderId, timeoutMs);
  const { businessId, isAddition } = paymentOf(payOrderId);
  if (own.state === 'paid' || !businessId || isAddition) return own;
  const other = await askPaymentsFor([businessId], timeoutMs, payOrderId);
  return { ...own, ...(other && sumUp([own, other])), isClosed: own.isClosed };
}

/** Asks about all open submissions for one purchase, even from other forms, browser tabs or runs of the app. */
export async function askOpenPayments(buys: string, counts: (payOrderId: string) => boolean = () => true) {
  await loadStoredPayments();
  const open = openPayOrders(buys).filter(counts);
  return Promise.all(open.map(async (submitted) => ({ submitted, ...(await askPaymentState(submitted)) })));
}
