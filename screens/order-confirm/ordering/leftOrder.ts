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
const lastOrder = createStore<{ choice: unknown; total?: string; payOrderId: string } | undefined>(undefined);

export function noteOrder(submissions: Submissions, choice: unknown, total: string | undefined) {
  const payOrderId = submissions.find(choice)?.payOrderId;
  if (payOrderId && payOrderId !== lastOrder.get()?.payOrderId) lastOrder.set({ choice, total, payOrderId });
}

/**
 * For goods that this very buyer has ordered: whoever has closed a form without paying for its order finds in
 * the next one what that would have told them.
 */
export async function recallOrder(submissions: Submissions, goodsNumber: string, total: string | undefined) {
  const order = submissions.last() ? undefined : await findUnpaidOrder(goodsNumber);
  if (!order) return;

  const last = lastOrder.get();
  const state = last && dataOrNull(await call(payResultApi.state, { OrderId: last.payOrderId }, QUIET));
  if (last && state && businessOrderIdOf(state) === order.orderId) {
    // The same choice can cost another price by now, and then the buyer is to decide.
    await submissions.add(last.total === total ? last.choice : null, undefined, last.payOrderId);
    return;
  }
  // It was made on another phone, or before the app was ended. Nobody can say what was chosen for it.
  const bill = await billOf(order.orderId, QUIET);
  if (bill.ok) await submissions.add(null, bill.data?.KeyValues);
}
