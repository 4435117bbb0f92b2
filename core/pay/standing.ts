import { payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { hasPassed, inTime } from '#/core/dates/spans';
import { startPoll } from '#/core/hooks/startPoll';
import {
  hear,
  isInDoubt,
  isWithPayer,
  noteDeclined,
  notePaid,
  openPayOrders,
  owesResult,
  paymentOf,
  recall,
  sentPayOrders,
} from '#/core/pay/ledger';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { isRefused } from '#/core/request/outcome';
import { forOwner } from '#/core/session/owner';

/** What has become of a payment. */
export type Standing =
  | 'paid'
  /** A charge has gone out, which its bank can still turn down. The result page waits for its word. */
  | 'deciding'
  /** Nobody can say. */
  | 'silent'
  | 'unpaid'
  /** It can't be paid any more. */
  | 'closed';

/** The money is there, or on its way: the result page is next, and nothing else is paid. */
export const hasResult = (standing: Standing | undefined) => standing === 'paid' || standing === 'deciding';

/** Of several answers, the first of these counts. */
const ORDER: readonly Standing[] = ['paid', 'deciding', 'silent', 'unpaid', 'closed'];

/** Long enough where the user can go on without an answer. */
const PATIENCE_MS = 5000;

export interface Answer {
  standing: Standing;
  /** The one that has the money, or may have: each "立即支付" makes a pay order of its own for the same thing. */
  payOrderId: string;
  /** A payer was opened, who may yet take the money. */
  isWithPayer: boolean;
  /** The service takes no money any more for the pay order that was asked about, whatever has become of it. */
  isClosed: boolean;
}

/** What the pay service has heard itself. Nobody else tells what a pay order is for. */
export async function askService(payOrderId: string, options: CallOptions): Promise<Standing> {
  const { isPaid, businessId } = paymentOf(payOrderId);
  if (isPaid && businessId) return 'paid';
  const state = await call(payResultApi.state, { OrderId: payOrderId }, options);
  if (state.ok) return hear(payOrderId, state.data);
  return isRefused(state) ? 'closed' : 'silent';
}

/** Nothing where it refuses to say, or cannot be asked. */
async function askPayer(payOrderId: string, velThirdOrderId: string): Promise<Standing | undefined> {
  if (!velThirdOrderId) return undefined;
  const state = await call(payResultApi.askPayer, { velThirdOrderId }, { isSilent: true });
  if (state.ok) return hear(payOrderId, state.data);
  return isRefused(state) ? undefined : 'silent';
}

async function askBank(payOrderId: string, VelThirdOrderId: string) {
  const charge = await call(quickPayApi.payResult, { VelThirdOrderId }, { isSilent: true });
  const status = charge.ok ? charge.data?.PayStatus : undefined;
  if (status === CardPayStatus.Paid) notePaid(payOrderId);
  if (status === CardPayStatus.Failed) noteDeclined(payOrderId, VelThirdOrderId);
}

/** Nothing goes on in the name of another user who logs in meanwhile, as after any call. */
const heardInTime = <Word>(word: Promise<Word>, patienceMs: number) =>
  forOwner(inTime<Word | Standing>(word, patienceMs, 'silent'));

/** By then the service has answered whoever pays from their own funds. */
const SUBMITTED_MS = 60_000;

/**
 * A payer can have the money while its notice to the platform is late, or lost. So each one is asked as well. `known` is
 * what the service has said.
 */
async function hearPayers(payOrderId: string, known: Standing, patienceMs: number): Promise<Standing> {
  const { payers, charges } = paymentOf(payOrderId);
  const [words] = await Promise.all([
    Promise.all(payers.map((each) => heardInTime(askPayer(payOrderId, each), patienceMs))),
    Promise.all(charges.filter(Boolean).map((each) => heardInTime(askBank(payOrderId, each), patienceMs))),
  ]);
  const payment = paymentOf(payOrderId);
  if (payment.isPaid) return 'paid';
  // A charge that is still open once its result page has been left keeps nobody from paying who insists.
  if (payment.charges.length > 0) return owesResult(payment) ? 'deciding' : 'silent';
  // The service answers for a payer who says nothing, unless it refuses to.
  if (words.includes('silent') || (known === 'closed' && words.includes(undefined))) return 'silent';
  // The service can refuse for a passing reason, and then a payer who was opened can still take the money.
  return payers.length > 0 ? 'unpaid' : known;
}

async function askOne(
  payOrderId: string,
  patienceMs: number,
  options: CallOptions = { quiet: true },
): Promise<Answer> {
  const known = await askService(payOrderId, options);
  const { payers, since } = paymentOf(payOrderId);
  // The app can have ended before it heard that own funds were not taken. What has been accepted has a payer.
  if (known === 'unpaid' && payers.length === 0 && hasPassed(SUBMITTED_MS, since)) noteDeclined(payOrderId);
  const isSettled = known === 'paid' || known === 'silent';
  const standing = isSettled ? known : await hearPayers(payOrderId, known, patienceMs);
  return {
    standing,
    payOrderId,
    isWithPayer: isWithPayer(paymentOf(payOrderId)),
    isClosed: known === 'closed',
  };
}

const FOLLOW_MS = 5000;
const FOLLOW_LIMIT_MS = 500_000;

/**
 * For a user who leaves before it is known what came of a charge. What they go on to still asks for the money, until the
 * payment is reported.
 */
export function followCharge(payOrderId: string) {
  const isKnown = () => !isInDoubt(paymentOf(payOrderId));
  if (isKnown()) return;
  startPoll({
    intervalMs: FOLLOW_MS,
    limitMs: FOLLOW_LIMIT_MS,
    immediate: true,
    async onTick(poll) {
      if (!isKnown()) await askOne(payOrderId, PATIENCE_MS, { isSilent: true });
      if (isKnown()) poll.stop();
    },
  });
}

function sumUp(answers: Answer[]): Answer | undefined {
  const first = ORDER.map((said) => answers.find(({ standing }) => standing === said)).find(Boolean);
  return first && { ...first, isWithPayer: answers.some((each) => each.isWithPayer) };
}

/**
 * What has become of an order, a bid or whatever else is already submitted. Nothing when no payment for it was sent off.
 * `patienceMs` says how long to wait for each payer.
 */
export async function askAbout(businessIds: readonly string[], patienceMs = PATIENCE_MS, except?: string) {
  await recall();
  function isFor(payOrderId: string) {
    const { businessId, isAddition } = paymentOf(payOrderId);
    // What is added to an order leaves the order itself unpaid.
    return payOrderId !== except && !isAddition && (!businessId || businessIds.includes(businessId));
  }
  const answers = await Promise.all(
    sentPayOrders()
      .filter(isFor)
      .map((each) => askOne(each, patienceMs)),
  );
  // What is still without a name once the service has answered is for something else.
  const isNamed = ({ standing, payOrderId }: Answer) =>
    standing === 'silent' || paymentOf(payOrderId).businessId !== undefined;
  return sumUp(answers.filter((answer) => isFor(answer.payOrderId) && isNamed(answer)));
}

/** What has become of a pay order, or of any other for the same thing. */
export async function ask(payOrderId: string, patienceMs = PATIENCE_MS): Promise<Answer> {
  await recall();
  const own = await askOne(payOrderId, patienceMs);
  const { businessId, isAddition } = paymentOf(payOrderId);
  if (own.standing === 'paid' || !businessId || isAddition) return own;
  const other = await askAbout([businessId], patienceMs, payOrderId);
  return { ...own, ...(other && sumUp([own, other])), isClosed: own.isClosed };
}

/** What has become of all that was submitted for one thing, by whichever form, tab or start of the app. */
export async function askOpen(buys: string, counts: (payOrderId: string) => boolean = () => true) {
  await recall();
  const open = openPayOrders(buys).filter(counts);
  return Promise.all(open.map(async (submitted) => ({ submitted, ...(await ask(submitted)) })));
}
