import { billOf } from '#/core/orders/payOrders';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { note, openPayOrders, recall } from '#/core/pay/ledger';

/**
 * For goods that are held by an order of this very buyer's. One that was made on another phone, or before the app was
 * ended, is not in the ledger yet. Nobody can say what was chosen for it.
 */
export async function enterLeftOrder(buys: string, goodsNumber: string) {
  await recall();
  if (openPayOrders(buys).length > 0) return;
  const order = await findUnpaidOrder(goodsNumber);
  if (!order) return;
  const bill = await billOf(order.orderId, { quiet: true });
  if (!bill.ok) return;
  const made = await makePayOrder(bill.data?.KeyValues);
  if (made.ok) note(made.data, { buys });
}
