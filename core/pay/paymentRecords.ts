import { PAID, type PayResultState } from '#/core/api/newpay/payResult';
import { SentPaymentsKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { createQueue } from '#/core/hooks/createQueue';
import { createStore } from '#/core/hooks/createStore';
import { storage } from '#/core/platform/storage';
import { lastUser } from '#/core/session/owner';
import { getRefreshToken } from '#/core/session/tokens';

/** What the app knows of a pay order. */
interface Payment {
  /** When the pay order was made, or last submitted: to a provider, as a charge, or without getting an answer. */
  since: number;
  /** Identifies what is bought, for every form that offers it. */
  buys?: string;
  /**
   * Everything that the user chose, as JSON. It can hold passwords. So it is never stored, and is removed once paid.
   */
  choice?: string;
  /** The id of the order, or of whatever else is paid for. Missing until the pay service has been asked. */
  businessId?: string;
  /**
   * The pay order is for an addition to the order in `businessId`, such as insurance. The order itself is paid
   * separately.
   */
  isAddition?: boolean;
  /** The opened payment providers, each by its `velThirdOrderId`, or "" if none came. Each can still take the money. */
  providers: readonly string[];
  /** The charges that were sent and not declined: `OWN_FUNDS`, and cards by the charge's `velThirdOrderId`. */
  charges: readonly string[];
  /** A submission got no answer, so the service may yet take the money. */
  isUnanswered?: boolean;
  isPaid?: boolean;
  /** The user has been shown the result, even if it was still unknown. */
  isShown?: boolean;
  /** The user has submitted something else instead, though a provider may have the money. */
  isLeft?: boolean;
}

/** Stands for the user's own funds in `charges`. */
export const OWN_FUNDS = '';

/** By the pay order's id. */
const records = createStore<ReadonlyMap<string, Payment>>(new Map(), { needsLogin: true });

export const paymentOf = (payOrderId: string): Payment =>
  records.get().get(payOrderId) ?? { since: Date.now(), providers: [], charges: [] };

/** Whether the money may still be taken: by an opened provider, by a charge, or by a submission that got no answer. */
export const mayBePaid = ({ providers, charges, isUnanswered }: Payment) =>
  providers.length + charges.length > 0 || isUnanswered === true;

/** Whether money has been taken, or is being taken, and the user has yet to see the result. */
export const hasUnseenResult = ({ isPaid, charges, isShown }: Payment) =>
  !isShown && (isPaid === true || charges.length > 0);

/** Whether a charge has no result yet, or a submission got no answer. False once the user has seen the result page. */
export const isInDoubt = ({ isPaid, charges, isUnanswered, isShown }: Payment) =>
  !isPaid && !isShown && (charges.length > 0 || isUnanswered === true);

const isSentOff = (payment: Payment) => mayBePaid(payment) || payment.isPaid === true;

/** Whether the pay order is unpaid, or the user has yet to see its result. */
const isOpen = (payment: Payment) => !payment.isPaid || hasUnseenResult(payment);

const idsWhere = (matches: (payment: Payment) => boolean) =>
  [...records.get()].filter(([, payment]) => matches(payment)).map(([payOrderId]) => payOrderId);

export const sentPayOrders = () => idsWhere(isSentOff);

export const openPayOrders = (buys: string) => idsWhere((each) => each.buys === buys && isOpen(each));

// A browser's tabs share the stored payments, so each change is merged into what other tabs have stored meanwhile.
const inTurn = createQueue();

/** After a day, an unpaid payment counts as given up. Otherwise each press would ask about more and more payments. */
const GIVEN_UP_AFTER_MS = 24 * 3600 * 1000;

/** Earlier versions of the app have stored `providers` as `payers`. */
type StoredPayment = Pick<Payment, 'since'> & Partial<Payment> & { payers?: readonly string[] };

/** Drop old payments only on reading: a phone's clock can be corrected while the provider's app is open. */
async function readStored() {
  const stored = await storage.getJson<[string, StoredPayment][]>(SentPaymentsKey);
  const payments = Array.isArray(stored) ? stored : [];
  const recent = payments.filter(([, { since }]) => Math.abs(Date.now() - since) < GIVEN_UP_AFTER_MS);
  return new Map(
    recent.map(([payOrderId, { payers = [], ...payment }]): [string, Payment] => [
      payOrderId,
      { providers: payers, charges: [], ...payment },
    ]),
  );
}

const union = (former: readonly string[], more: readonly string[]) => [...new Set([...former, ...more])];

/**
 * Merges the stored payment with this tab's. Keeps providers and charges that this tab could not store, such as on a
 * full disk. Leaves out a charge that another tab has recorded as declined.
 */
const withStored = (own: Payment | undefined, stored: Payment): Payment => ({
  ...own,
  ...stored,
  providers: union(own?.providers ?? [], stored.providers),
  charges: own && own.since !== stored.since ? union(own.charges, stored.charges) : stored.charges,
});

/**
 * Await this before you look for earlier payments. They may have been made in another tab. Or a phone may have ended
 * this app while the provider's own was in front.
 */
export function loadStoredPayments() {
  const user = lastUser();
  // A payment that is recorded from now on is newer than what is about to be read.
  const before = records.get();
  return inTurn(async () => {
    // Without a session, the stored payments are the last user's, and another may be the next to log in.
    if (!(await getRefreshToken())) return;
    const stored = await readStored();
    if (user.state === 'gone') return;
    const now = records.get();
    const news = [...stored]
      .filter(([payOrderId]) => now.get(payOrderId) === before.get(payOrderId))
      .map(([payOrderId, payment]) => [payOrderId, withStored(now.get(payOrderId), payment)] as const);
    records.set(new Map([...now, ...news]));
  });
}

async function store(payOrderId: string, news: Partial<Payment>, user: ReturnType<typeof lastUser>) {
  // Never settles in a tab that reloads because another user has logged in elsewhere: the stored payments are that
  // user's.
  await getRefreshToken();
  const stored = await readStored();
  if (user.state === 'gone') return;
  const own = paymentOf(payOrderId);
  const former = stored.get(payOrderId) ?? own;
  stored.set(payOrderId, {
    ...own,
    ...former,
    ...news,
    providers: union(former.providers, own.providers),
  });
  const open = [...stored]
    .filter(([, each]) => isSentOff(each) && isOpen(each))
    .map(([id, each]) => [id, { ...each, choice: undefined }]);
  await storage.setJson(SentPaymentsKey, open);
}

export function recordPayment(payOrderId: string, news: Partial<Payment>) {
  const former = paymentOf(payOrderId);
  const next = { ...former, ...news };
  // Each poll records its answer, which is mostly the same.
  if (JSON.stringify(next) === JSON.stringify(former)) return;
  records.set(new Map([...records.get(), [payOrderId, next]]));
  const user = lastUser();
  void inTurn(() => store(payOrderId, news, user));
}

/**
 * Call once forms need not ask about this submission any more: it is paid, closed or replaced. Opened providers are
 * still asked, since they can take the money.
 */
export const forgetPurchase = (payOrderId: string) =>
  recordPayment(payOrderId, { buys: undefined, choice: undefined });

/** Call when a pay order is handed to a payment provider. */
export const recordProvider = (payOrderId: string, velThirdOrderId = '') =>
  recordPayment(payOrderId, {
    since: Date.now(),
    providers: union(paymentOf(payOrderId).providers, [velThirdOrderId]),
    isLeft: false,
  });

/** Call before a card or the user's own funds are charged. For a card, `charge` is the `velThirdOrderId`. */
export const recordCharge = (payOrderId: string, charge = OWN_FUNDS) =>
  recordPayment(payOrderId, {
    since: Date.now(),
    charges: union(paymentOf(payOrderId).charges, [charge]),
    isShown: false,
    isLeft: false,
  });

/** Call when a submission got no answer. */
export const recordUnanswered = (payOrderId: string) =>
  recordPayment(payOrderId, { since: Date.now(), isUnanswered: true, isLeft: false });

/** Call when the service has refused the charge, or the bank has declined it. */
export const recordDeclined = (payOrderId: string, charge = OWN_FUNDS) =>
  recordPayment(payOrderId, {
    charges: paymentOf(payOrderId).charges.filter((each) => each !== charge),
  });

/**
 * Call once an unanswered submission can no longer take the money. The user's own funds then count as declined, unless
 * `providers` has an entry. Such an entry means that the service has accepted the submission.
 */
export function recordNotTaken(payOrderId: string) {
  recordPayment(payOrderId, { isUnanswered: undefined });
  if (paymentOf(payOrderId).providers.length === 0) recordDeclined(payOrderId);
}

/** Call once the money is taken, not while a bank is still deciding. Emits `PayOrderCharged`, once for each payment. */
export function recordPaid(payOrderId: string) {
  if (!paymentOf(payOrderId).isPaid) {
    recordPayment(payOrderId, { isPaid: true, isShown: false, choice: undefined });
    appEvents.emit('PayOrderCharged', payOrderId);
  }
  return 'paid' as const;
}

/**
 * Records what a service says about a pay order. Returns 'paid' or 'unpaid'. A bank may have reported the payment
 * before the service knows about it. Not every answer names what the pay order is for.
 */
export function recordAnswer(payOrderId: string, answer: PayResultState | null) {
  const businessId = paymentOf(payOrderId).businessId || answer?.BizOrderId || answer?.OrderId;
  if (businessId) recordPayment(payOrderId, { businessId });
  return answer?.State === PAID || paymentOf(payOrderId).isPaid ? recordPaid(payOrderId) : 'unpaid';
}
