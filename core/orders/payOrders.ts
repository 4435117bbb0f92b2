import { orderActionsApi } from '#/core/api/order/orderActions';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { payOnce } from '#/core/pay/payOnce';
import { call } from '#/core/request/call';

/** Requests the bill of an unpaid order. This can be repeated any number of times. */
export const billOf = (OrderIds: string, options?: { quiet: boolean }) =>
  call(orderActionsApi.pay, { OrderIds, isWap: false, ReturnUrl: ORDER_RETURN_URL }, options);

/**
 * Opens the cashier for an unpaid order, from a list or from the order's detail. The order chat has its own way to
 * request the bill.
 */
export const payOrders = (orderId: string, isStillThere: IsStillThere) =>
  payOnce([orderId], { isStillThere, requestBill: () => billOf(orderId) });
