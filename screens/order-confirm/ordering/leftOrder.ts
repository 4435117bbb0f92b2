import { billOf } from '#/core/orders/payOrders';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { note, openPayOrders, paymentOf, recall } from '#/core/pay/ledger';
import { dataOrNull, isUnheard } from '#/core/request/outcome';

async function billLeft(orderId: string) {
  const bill = await billOf(orderId, { quiet: true });
  return bill.ok ? makePayOrder(bill.data?.KeyValues) : bill;
}

/**
 * For goods that are held by an order of this very buyer's. One that was made on another phone, or before the app was
 * ended, is not in the ledger yet. Nobody can say what was chosen for it. False without an answer: a new order would be refused,
 * as if others held the goods.
 */
export async function enterLeftOrder(buys: string, goodsNumber: string) {
  await recall();
  if (openPayOrders(buys).length > 0) return true;
  const order = await findUnpaidOrder(goodsNumber);
  if (!order.ok) return false;
  if (!order.data) return true;
  const { orderId: businessId } = order.data;
  const made = await billLeft(businessId);
  if (made.ok) note(made.data, { buys, businessId });
  return !isUnheard(made);
}

/** A pay order can be closed before the order that it pays for. */
export async function billAnew(payOrderId: string, goodsNumber: string) {
  const orderId = paymentOf(payOrderId).businessId ?? dataOrNull(await findUnpaidOrder(goodsNumber))?.orderId;
  return orderId === undefined ? undefined : billLeft(orderId);
}
