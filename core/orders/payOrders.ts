import { orderActionsApi } from '#/core/api/order/orderActions';
import { appEvents } from '#/core/events/appEvents';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { createPayOrder } from '#/core/pay/createPayOrder';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

/** Leads an unpaid order to the cashier. Every call makes a pay order, so await it inside `useFrontLock`. */
export async function payOrders(orderId: string, handOff?: Parameters<typeof createPayOrder>[1]) {
  const bill = await call(orderActionsApi.pay, {
    OrderIds: orderId,
    isWap: false,
    ReturnUrl: ORDER_RETURN_URL,
  });
  if (bill.ok) await createPayOrder(bill.data?.KeyValues, handOff);
  // It has been paid or cancelled elsewhere, and what offered the payment is out of date.
  else if (!isUnheard(bill)) appEvents.emit('RefreshOrderFromChatNotice', { orderId });
}
