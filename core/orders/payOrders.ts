import { orderActionsApi } from '#/core/api/order/orderActions';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

interface PaymentOptions {
  isStillThere(): boolean;
  /** The order may have been paid or cancelled elsewhere, so what offered the payment looks at it again. */
  onRefused(): unknown;
}

/**
 * Leads an unpaid order to the cashier from a list or its detail; the order chat has a road of its own. Every call makes a
 * pay order, so await it inside `useSubmitLock`.
 */
export async function payOrders(orderId: string, { isStillThere, onRefused }: PaymentOptions) {
  const bill = await call(orderActionsApi.pay, {
    OrderIds: orderId,
    isWap: false,
    ReturnUrl: ORDER_RETURN_URL,
  });
  if (bill.ok) await createPayOrder(bill.data?.KeyValues, { isStillThere });
  else if (!isUnheard(bill)) await onRefused();
}
