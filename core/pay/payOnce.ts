import type { PayParameters } from '#/core/api/newpay/payOrder';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { pushScreen } from '#/core/navigation/navigate';
import { createPayOrder, type HandOffOptions } from '#/core/pay/createPayOrder';
import { note } from '#/core/pay/ledger';
import { askAbout, hasResult } from '#/core/pay/standing';

interface Payment extends HandOffOptions {
  isStillThere: IsStillThere;
  /** Asks for the pay parameters. Without any, it has shown why. */
  requestBill(): Promise<{ KeyValues?: PayParameters } | null | undefined>;
}

export function showResult(orderId: string, title?: string) {
  note(orderId, { isShown: true });
  pushScreen('PayResult', { orderId, title });
}

/**
 * For every "立即支付" beside something that is already submitted. Each press makes another pay order, so an earlier one
 * that has been paid, or may have been, leads on to its result instead. A payer who gives no answer stops nobody here: the
 * cashier asks again before it takes any money. Await it inside `useSubmitLock`.
 */
export async function payOnce(businessIds: readonly string[], { requestBill, ...handOff }: Payment) {
  const former = await askAbout(businessIds);
  if (!handOff.isStillThere()) return;
  if (former && hasResult(former.standing)) return showResult(former.payOrderId);
  const bill = await requestBill();
  if (bill) await createPayOrder(bill.KeyValues, handOff);
}
