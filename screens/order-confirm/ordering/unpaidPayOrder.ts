import { billOf } from '#/core/orders/payOrders';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { makePayOrder } from '#/core/pay/createPayOrder';
import { loadStoredPayments, openPayOrders, paymentOf, recordPayment } from '#/core/pay/paymentRecords';
import { hasNoAnswer } from '#/core/request/outcome';

async function makePayOrderFor(orderId: string) {
  const bill = await billOf(orderId, { quiet: true });
  return bill.ok ? makePayOrder(bill.data?.KeyValues) : bill;
}

/**
 * Call if the buyer's own unpaid order holds the goods. The payment records may lack that order, if it was made on
 * another phone or before a restart. If so, makes and records a new pay order for it, without the buyer's choices,
 * which are unknown. Returns false if no answer came. Don't order then: the service would refuse, as if others held the
 * goods.
 */
export async function recordUnpaidOrder(buys: string, goodsNumber: string) {
  await loadStoredPayments();
  if (openPayOrders(buys).length > 0) return true;
  const order = await findUnpaidOrder(goodsNumber);
  if (!order.ok) return false;
  if (!order.data) return true;
  const { orderId: businessId } = order.data;
  const made = await makePayOrderFor(businessId);
  if (made.ok) recordPayment(made.data, { buys, businessId });
  return !hasNoAnswer(made);
}

/** Makes a new pay order for an unpaid order, after the service has closed the former one. */
export async function renewPayOrder(payOrderId: string, goodsNumber: string) {
  const { businessId } = paymentOf(payOrderId);
  if (businessId) return makePayOrderFor(businessId);
  const order = await findUnpaidOrder(goodsNumber);
  if (!order.ok) return order;
  return order.data && makePayOrderFor(order.data.orderId);
}
