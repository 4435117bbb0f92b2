import { PAID, type PayResultState } from '#/core/api/newpay/payResult';
import { SentPaymentsKey } from '#/core/constants/storageKeys';
import { createQueue } from '#/core/hooks/createQueue';
import { createStore } from '#/core/hooks/createStore';
import { storage } from '#/core/platform/storage';
import { markOwner } from '#/core/session/owner';
import { getRefreshToken } from '#/core/session/tokens';

/** What the cashier has sent off for a pay order. */
interface Sent {
  /** When it was first noted, or last handed to an outside payer. */
  since: number;
  /**
   * The ids by which outside payers know it. Each that was opened can still take the money. A QR code may come without
   * one, which is "" here, as is whatever a submission has done that got no answer.
   */
  payers: readonly string[];
  /** The last charge of a quick-pay card, on which its bank may still have to decide. */
  cardCharge?: string;
  /** A card or the user's own funds have been charged, and no one has turned that down. */
  isCharged?: boolean;
  /** It buys something beside the order that it names, such as an insurance. The order was paid by itself. */
  isAddition?: boolean;
  /** Names what it buys, where nothing but the payment tells whether that has been bought. */
  buys?: string;
  /** The service's last word, which also tells what is being paid for. */
  state?: PayResultState;
}

/** By pay order. */
const sent = createStore<ReadonlyMap<string, Sent>>(new Map());

export const sentFor = (payOrderId: string): Sent =>
  sent.get().get(payOrderId) ?? { since: Date.now(), payers: [] };

/** Whoever has not paid by then has given it up. Otherwise each press would ask after more and more of them. */
const GIVEN_UP_AFTER_MS = 24 * 3600 * 1000;

const isUnderWay = ({ since, payers, cardCharge, isCharged }: Sent) =>
  (payers.length > 0 || Boolean(cardCharge || isCharged)) && Date.now() - since < GIVEN_UP_AFTER_MS;

/** The pay orders for which anything is, or may be, on its way. */
export const sentPayOrders = () =>
  [...sent.get()].filter(([, each]) => isUnderWay(each)).map(([payOrderId]) => payOrderId);

// A browser's tabs share what is stored, so each note is added to what the others have noted since.
const inTurn = createQueue();

async function readKept() {
  const kept = await storage.getJson<[string, Sent][]>(SentPaymentsKey);
  return new Map(Array.isArray(kept) ? kept : []);
}

/**
 * Await this before you look for what was sent off: it may have been in another tab, or before a phone ended the app behind
 * a payer's own.
 */
export function recallSent() {
  const isHere = markOwner();
  // What is noted from now on is stored only after this has read.
  const before = sent.get();
  return inTurn(async () => {
    // They are the last user's, and whoever logs in next may be another.
    if (!(await getRefreshToken())) return;
    const kept = await readKept();
    if (!isHere()) return;
    const now = sent.get();
    const news = [...kept].filter(([payOrderId]) => now.get(payOrderId) === before.get(payOrderId));
    sent.set(new Map([...now, ...news]));
  });
}

const withPayers = (former: readonly string[], more: readonly string[]) => [...new Set([...former, ...more])];

async function keep(payOrderId: string, news: Partial<Sent>) {
  const kept = await readKept();
  // Another user has logged in meanwhile.
  if (!sent.get().has(payOrderId)) return;
  const own = sentFor(payOrderId);
  const former = kept.get(payOrderId) ?? own;
  kept.set(payOrderId, { ...own, ...former, ...news, payers: withPayers(former.payers, own.payers) });
  const open = [...kept].filter(([, each]) => isUnderWay(each) && each.state?.State !== PAID);
  await storage.setJson(SentPaymentsKey, open);
}

export function noteSent(payOrderId: string, news: Partial<Sent>) {
  const former = sentFor(payOrderId);
  const next = { ...former, ...news };
  // Each poll notes what it hears.
  if (JSON.stringify(next) === JSON.stringify(former)) return;
  sent.set(new Map([...sent.get(), [payOrderId, next]]));
  void inTurn(() => keep(payOrderId, news));
}

/** Nobody took the charge of a card, or its bank has turned it down. */
export const noteDeclined = (payOrderId: string) =>
  noteSent(payOrderId, { isCharged: false, cardCharge: undefined });

export const payersOf = (payOrderId: string) => sentFor(payOrderId).payers;

/** The cashier has handed a pay order to an outside payer, or nobody knows whether it has. */
export function notePayer(payOrderId: string, velThirdOrderId = '') {
  noteSent(payOrderId, {
    since: Date.now(),
    payers: withPayers(payersOf(payOrderId), [velThirdOrderId]),
  });
}

/** Whether it may be paid. A page that could charge such a pay order again leads to the result page, which asks. */
export const isCharged = (payOrderId: string) => sentFor(payOrderId).isCharged === true;
