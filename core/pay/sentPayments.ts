import { PAID, type PayResultState } from '#/core/api/newpay/payResult';
import { SentPaymentsKey } from '#/core/constants/storageKeys';
import { createStore } from '#/core/hooks/createStore';
import { storage } from '#/core/platform/storage';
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

/** The pay orders for which anything is, or may be, on its way. */
export const sentPayOrders = () =>
  [...sent.get()]
    .filter(([, { payers, cardCharge, isCharged }]) => payers.length > 0 || cardCharge || isCharged)
    .filter(([, { since }]) => Date.now() - since < GIVEN_UP_AFTER_MS)
    .map(([payOrderId]) => payOrderId);

let recalling: Promise<void> | undefined;

async function recall() {
  // They are the last user's, and whoever logs in next may be another.
  if (!(await getRefreshToken())) {
    recalling = undefined;
    return;
  }
  const kept = await storage.getJson<[string, Sent][]>(SentPaymentsKey);
  if (Array.isArray(kept)) sent.set(new Map([...kept, ...sent.get()]));
}

/** A phone may end the app while a payer's own is in front. Await this before you look for what was sent off earlier. */
export function recallSent() {
  recalling ??= recall();
  return recalling;
}

async function keep() {
  await recallSent();
  const open = sentPayOrders().filter((payOrderId) => sentFor(payOrderId).state?.State !== PAID);
  await storage.setJson(
    SentPaymentsKey,
    open.map((payOrderId) => [payOrderId, sentFor(payOrderId)]),
  );
}

export function noteSent(payOrderId: string, news: Partial<Sent>) {
  const former = sentFor(payOrderId);
  const next = { ...former, ...news };
  // Each poll notes what it hears.
  if (JSON.stringify(next) === JSON.stringify(former)) return;
  sent.set(new Map([...sent.get(), [payOrderId, next]]));
  void keep();
}

/** Nobody took the charge of a card, or its bank has turned it down. */
export const noteDeclined = (payOrderId: string) =>
  noteSent(payOrderId, { isCharged: false, cardCharge: undefined });

export const payersOf = (payOrderId: string) => sentFor(payOrderId).payers;

/** The cashier has handed a pay order to an outside payer, or nobody knows whether it has. */
export function notePayer(payOrderId: string, velThirdOrderId = '') {
  const payers = [...new Set([...payersOf(payOrderId), velThirdOrderId])];
  noteSent(payOrderId, { since: Date.now(), payers });
}

/** Whether it may be paid. A page that could charge such a pay order again leads to the result page, which asks. */
export const isCharged = (payOrderId: string) => sentFor(payOrderId).isCharged === true;
