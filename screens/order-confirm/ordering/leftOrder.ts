import { billOf } from '#/core/orders/payOrders';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { note, openPayOrders, paymentOf, recall } from '#/core/pay/ledger';
import { dataOrNull } from '#/core/request/outcome';

async function billLeft(orderId: string) {
  const bill = await billOf(orderId, { quiet: true });
  return bill.ok ? makePayOrder(bill.data?.KeyValues) : bill;
}

/**
 * For goods that are held by an order of this very buyer's. One that was made on another phone, or before the app was
 * ended, is not in the ledger yet. Nobody can say what was chosen for it.
 */
export async function enterLeftOrder(buys: string, goodsNumber: string) {
  await recall();
  if (openPayOrders(buys).length > 0) return;
  const order = dataOrNull(await findUnpaidOrder(goodsNumber));
  const made = order && (await billLeft(order.orderId));
  if (made?.ok) note(made.data, { buys });
}

/** A pay order can be closed before the order that it pays for. */
export async function billAnew(payOrderId: string, goodsNumber: string) {
  const orderId = paymentOf(payOrderId).businessId ?? dataOrNull(await findUnpaidOrder(goodsNumber))?.orderId;
  return orderId === undefined ? undefined : billLeft(orderId);
}
