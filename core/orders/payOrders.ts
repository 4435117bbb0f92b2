import { orderActionsApi } from '#/core/api/order/orderActions';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { ORDER_RETURN_URL } from '#/core/orders/returnUrl';
import { payOnce } from '#/core/pay/payOnce';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

interface PaymentOptions {
  isStillThere: IsStillThere;
  /** The order may have been paid or cancelled elsewhere, so what offered the payment looks at it again. */
  onRefused(): unknown;
}

/** What is to be paid for an order, which an unpaid one can be asked for any number of times. */
export const billOf = (OrderIds: string, options?: { quiet: boolean }) =>
  call(orderActionsApi.pay, { OrderIds, isWap: false, ReturnUrl: ORDER_RETURN_URL }, options);

/** Leads an unpaid order to the cashier from a list or its detail; the order chat asks for its bill in a way of its own. */
export const payOrders = (orderId: string, { isStillThere, onRefused }: PaymentOptions) =>
  payOnce([orderId], {
    isStillThere,
    async requestBill() {
      const bill = await billOf(orderId);
      if (bill.ok) return bill.data ?? {};
      if (!isUnheard(bill)) await onRefused();
      return undefined;
    },
  });
