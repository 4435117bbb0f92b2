import type { PayParameters } from '#/core/api/newpay/payOrder';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { pushScreen } from '#/core/navigation/navigate';
import { createPayOrder, type HandOffOptions } from '#/core/pay/createPayOrder';
import { recordPayment } from '#/core/pay/paymentRecords';
import { askPaymentsFor, hasResult } from '#/core/pay/paymentState';
import { isRefused, type Outcome } from '#/core/request/outcome';

interface Payment extends HandOffOptions {
  isStillThere: IsStillThere;
  /** Requests the pay parameters. */
  requestBill(): Promise<Outcome<{ KeyValues?: PayParameters } | null>>;
}

export function showResult(orderId: string, title?: string) {
  recordPayment(orderId, { isShown: true });
  pushScreen('PayResult', { orderId, title });
}

/**
 * For every "立即支付" on something that is already submitted. Each press makes a new pay order. So if an earlier one is
 * paid or being charged, its result opens instead. A provider that does not answer blocks nothing here, since the
 * cashier asks it again before it takes any money. Await this inside `useSubmitLock`.
 */
export async function payOnce(businessIds: readonly string[], { requestBill, ...handOff }: Payment) {
  const former = await askPaymentsFor(businessIds);
  if (!handOff.isStillThere()) return;
  if (former && hasResult(former.state)) return showResult(former.payOrderId);
  const bill = await requestBill();
  if (bill.ok) await createPayOrder(bill.data?.KeyValues, handOff);
  // The order may have been paid or cancelled elsewhere.
  else if (isRefused(bill)) appEvents.emit('orderChanged', {});
}
