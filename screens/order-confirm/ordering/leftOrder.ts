import { payResultApi } from '#/core/api/newpay/payResult';
import { createStore } from '#/core/hooks/createStore';
import { billOf } from '#/core/orders/payOrders';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { businessOrderIdOf } from '#/core/pay/businessOrderIdOf';
import type { Submissions } from '#/core/pay/useSubmissions';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';

const QUIET = { quiet: true };

/** What the user has ordered last, by whichever form. */
const lastOrder = createStore<{ choice: unknown; payOrderId: string } | undefined>(undefined);

export function noteOrder(submissions: Submissions, choice: unknown) {
  const payOrderId = submissions.find(choice)?.payOrderId;
  if (payOrderId) lastOrder.set({ choice, payOrderId });
}

/**
 * For goods that are sold out, perhaps to this very buyer: whoever has closed a form without paying for its order finds in
 * the next one what that would have told them.
 */
export async function recallOrder(submissions: Submissions, goodsNumber: string) {
  const orderId = submissions.last() ? undefined : await findUnpaidOrder(goodsNumber);
  if (!orderId) return;

  const last = lastOrder.get();
  const state = last && dataOrNull(await call(payResultApi.state, { OrderId: last.payOrderId }, QUIET));
  if (last && state && businessOrderIdOf(state) === orderId) {
    await submissions.add(last.choice, undefined, last.payOrderId);
    return;
  }
  // It was made on another phone, or before the app was ended. Nobody can say what was chosen for it.
  const bill = await billOf(orderId, QUIET);
  if (bill.ok) await submissions.add(null, bill.data?.KeyValues);
}
