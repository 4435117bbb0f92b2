import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { createStore } from '#/core/hooks/createStore';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

const QUIET = { quiet: true };

/** By pay order, the ids by which its outside payers know it. Each that was opened can still take the money. */
const opened = createStore<ReadonlyMap<string, readonly string[]>>(new Map());

export const payersOf = (payOrderId: string) => opened.get().get(payOrderId) ?? [];

/** The cashier has handed a pay order to an outside payer. */
export function notePayer(payOrderId: string, velThirdOrderId: string) {
  const payers = new Set([...payersOf(payOrderId), velThirdOrderId]);
  opened.set(new Map([...opened.get(), [payOrderId, [...payers]]]));
}

/** A payer can have the money while its notice to the platform is late, or lost. So each one is asked as well. */
export async function stateOfPayOrder(OrderId: string) {
  const known = await call(payResultApi.state, { OrderId }, QUIET);
  if (!known.ok || known.data?.State === PAID) return known;
  for (const velThirdOrderId of payersOf(OrderId)) {
    const asked = await call(payResultApi.askPayer, { velThirdOrderId }, QUIET);
    if (isUnheard(asked) || (asked.ok && asked.data?.State === PAID)) return asked;
  }
  return known;
}
