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
  /** When it was made, or last sent off to somebody who can take the money. */
  since: number;
  /** Names what it buys, as does every form for that. */
  buys?: string;
  /** All that was chosen for it, as text. It can hold passwords, so it is never stored, and goes once it has done its part. */
  choice?: string;
  /** The order, or whatever else it pays for. Known once the pay service has been asked. */
  businessId?: string;
  /** It buys something beside the order that it names, such as an insurance. The order was paid by itself. */
  isAddition?: boolean;
  /**
   * The ids by which outside payers know it. Each that was opened can still take the money. A QR code may come without
   * one, which is "" here, as is whatever a submission has done that got no answer.
   */
  payers: readonly string[];
  /** The charges that nobody has turned down: of the user's own funds, which is "", and of cards, by their banks' ids. */
  charges: readonly string[];
  isPaid?: boolean;
  /** The user has been shown what came of it, as far as that was known. */
  isShown?: boolean;
  /** The user has gone on without it, though a payer may have the money. */
  isLeft?: boolean;
}

/** By pay order. */
const ledger = createStore<ReadonlyMap<string, Payment>>(new Map(), { needsLogin: true });

const NOT_SENT: Pick<Payment, 'payers' | 'charges'> = { payers: [], charges: [] };

export const paymentOf = (payOrderId: string): Payment =>
  ledger.get().get(payOrderId) ?? { since: Date.now(), ...NOT_SENT };

/** Whether somebody may yet take the money for it. */
export const isWithPayer = ({ payers, charges }: Payment) => payers.length + charges.length > 0;

/** Money has been taken, or is being taken, and the user has yet to see what came of it. */
export const owesResult = ({ isPaid, charges, isShown }: Payment) =>
  !isShown && (isPaid === true || charges.length > 0);

/** Money is being taken, or may be, as nobody has heard what became of a submission. */
export const isInDoubt = ({ isPaid, charges, payers, isShown }: Payment) =>
  !isPaid && !isShown && (charges.length > 0 || payers.includes(''));

/** Anything is on its way for it, may be, or has arrived. */
const isSentOff = (payment: Payment) => isWithPayer(payment) || payment.isPaid === true;

/** It waits for its money, or the user for its result. */
const isOpen = (payment: Payment) => !payment.isPaid || owesResult(payment);

const idsWhere = (holds: (payment: Payment) => boolean) =>
  [...ledger.get()].filter(([, payment]) => holds(payment)).map(([payOrderId]) => payOrderId);

export const sentPayOrders = () => idsWhere(isSentOff);

export const openPayOrders = (buys: string) => idsWhere((each) => each.buys === buys && isOpen(each));

// A browser's tabs share what is stored, so each note is added to what the others have noted since.
const inTurn = createQueue();

/** Whoever has not paid by then has given it up. Otherwise each press would ask after more and more of them. */
const GIVEN_UP_AFTER_MS = 24 * 3600 * 1000;

/** Only here does a payment's age count, since a phone's clock can be corrected while the payer's app is open. */
async function readKept() {
  const kept = await storage.getJson<[string, Payment][]>(SentPaymentsKey);
  const payments = Array.isArray(kept) ? kept : [];
  const recent = payments.filter(([, { since }]) => Math.abs(Date.now() - since) < GIVEN_UP_AFTER_MS);
  return new Map(recent.map(([payOrderId, payment]) => [payOrderId, { ...NOT_SENT, ...payment }]));
}

const union = (former: readonly string[], more: readonly string[]) => [...new Set([...former, ...more])];

/**
 * The disk may have been full when the last payer or charge was noted. One payer too many is only asked in vain, but what
 * another tab has heard to be declined since is no charge.
 */
const withKept = (own: Payment | undefined, kept: Payment): Payment => ({
  ...own,
  ...kept,
  payers: union(own?.payers ?? [], kept.payers),
  charges: own && own.since !== kept.since ? union(own.charges, kept.charges) : kept.charges,
});

/**
 * Await this before you look for what was sent off: it may have been in another tab, or before a phone ended the app behind
 * a payer's own.
 */
export function recall() {
  const user = lastUser();
  // What is noted from now on is stored only after this has read.
  const before = ledger.get();
  return inTurn(async () => {
    // They are the last user's, and whoever logs in next may be another.
    if (!(await getRefreshToken())) return;
    const kept = await readKept();
    if (user.state === 'gone') return;
    const now = ledger.get();
    const news = [...kept]
      .filter(([payOrderId]) => now.get(payOrderId) === before.get(payOrderId))
      .map(([payOrderId, payment]) => [payOrderId, withKept(now.get(payOrderId), payment)] as const);
    ledger.set(new Map([...now, ...news]));
  });
}

async function keep(payOrderId: string, news: Partial<Payment>, user: ReturnType<typeof lastUser>) {
  // Never answers in a tab that starts anew since another user has logged in elsewhere: what is stored is theirs.
  await getRefreshToken();
  const kept = await readKept();
  if (user.state === 'gone') return;
  const own = paymentOf(payOrderId);
  const former = kept.get(payOrderId) ?? own;
  kept.set(payOrderId, { ...own, ...former, ...news, payers: union(former.payers, own.payers) });
  const open = [...kept]
    .filter(([, each]) => isSentOff(each) && isOpen(each))
    .map(([id, each]) => [id, { ...each, choice: undefined }]);
  await storage.setJson(SentPaymentsKey, open);
}

export function note(payOrderId: string, news: Partial<Payment>) {
  const former = paymentOf(payOrderId);
  const next = { ...former, ...news };
  // Each poll notes what it hears.
  if (JSON.stringify(next) === JSON.stringify(former)) return;
  ledger.set(new Map([...ledger.get(), [payOrderId, next]]));
  const user = lastUser();
  void inTurn(() => keep(payOrderId, news, user));
}

/** No form offers it any more. Whoever was opened for it can still take the money, and is asked. */
export const forget = (payOrderId: string) => note(payOrderId, { buys: undefined, choice: undefined });

/** A pay order goes to an outside payer, or nobody knows whether it has. */
export const notePayer = (payOrderId: string, velThirdOrderId = '') =>
  note(payOrderId, {
    since: Date.now(),
    payers: union(paymentOf(payOrderId).payers, [velThirdOrderId]),
    isLeft: false,
  });

/** A card is being charged, or else the user's own funds. */
export const noteCharge = (payOrderId: string, charge = '') =>
  note(payOrderId, {
    since: Date.now(),
    charges: union(paymentOf(payOrderId).charges, [charge]),
    isShown: false,
    isLeft: false,
  });

/** Nobody took the charge, or the bank has turned it down. */
export const noteDeclined = (payOrderId: string, charge = '') =>
  note(payOrderId, { charges: paymentOf(payOrderId).charges.filter((each) => each !== charge) });

/** Nothing else reports a payment, and this does so once. A charge that a bank is still deciding on is none. */
export function notePaid(payOrderId: string) {
  if (!paymentOf(payOrderId).isPaid) {
    note(payOrderId, { isPaid: true, isShown: false, choice: undefined });
    appEvents.emit('PayOrderCharged', payOrderId);
  }
  return 'paid' as const;
}

/**
 * Notes what a service says of a pay order. It may not have heard yet of what a bank has said. Not each answer names what
 * the pay order is for.
 */
export function hear(payOrderId: string, state: PayResultState | null) {
  const businessId = paymentOf(payOrderId).businessId || state?.BizOrderId || state?.OrderId;
  if (businessId) note(payOrderId, { businessId });
  return state?.State === PAID || paymentOf(payOrderId).isPaid ? notePaid(payOrderId) : 'unpaid';
}
