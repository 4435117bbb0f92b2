import type { PayParameters } from '#/core/api/newpay/payOrder';
import { appEvents } from '#/core/events/appEvents';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { pushScreen } from '#/core/navigation/navigate';
import { createPayOrder, type HandOffOptions } from '#/core/pay/createPayOrder';
import { noteSent } from '#/core/pay/sentPayments';
import { hasResult, traceBusiness } from '#/core/pay/tracePayment';

interface Payment extends HandOffOptions {
  isStillThere: IsStillThere;
  /** Asks for the pay parameters. Without any, it has shown why. */
  requestBill(): Promise<{ KeyValues?: PayParameters } | null | undefined>;
}

/** A pay order that has been paid, or may have been, shows its result once and then stands in nobody's way. */
export function showResult(orderId: string, title?: string) {
  appEvents.emit('PayOrderCharged', orderId);
  noteSent(orderId, { isCharged: false });
  pushScreen('PayResult', { orderId, title });
}

/**
 * For every "立即支付" beside something that is already submitted. Each press makes another pay order, so an earlier one
 * that has been paid, or may have been, leads on to its result instead. A payer who gives no answer stops nobody here: the
 * cashier asks again before it takes any money. Await it inside `useSubmitLock`.
 */
export async function payOnce(businessIds: readonly string[], { requestBill, ...handOff }: Payment) {
  const former = await traceBusiness(businessIds);
  if (!handOff.isStillThere()) return;
  if (former && hasResult(former)) return showResult(former.payOrderId);
  const bill = await requestBill();
  if (bill) await createPayOrder(bill.KeyValues, handOff);
}
