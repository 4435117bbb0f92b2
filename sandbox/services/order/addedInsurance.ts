/*
 * Sells insurance for an order that already exists. `buy` prices the premium and opens a payment
 * request; the order itself changes only in `onPaid`, which marks it insured and adds the premium
 * as an extra.
 */
import { addedInsuranceApi } from '#/core/api/order/addedInsurance';
import { NOT_INSURED } from '#/core/api/order/orders';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { INSURANCE, insuredFor, premiumOf } from '#/sandbox/world/insurance';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED } from '#/sandbox/world/orders/stages';

/**
 * Gives a refusal when the order has ended or is insured, and undefined when nothing stands in the
 * way, so callers can chain it with `??`.
 */
function obstacleToInsurance({ status, shown }: Order) {
  if (ENDED.includes(status)) return refuse('订单已结束，不能投保');
  return (shown.BuyInsuranceType ?? NOT_INSURED) === NOT_INSURED ? undefined : refuse('该订单已投保');
}

export const addedInsurance = serve(addedInsuranceApi, {
  buy: signedIn(({ OrderId, InsuranceId, ReturnUrl }, { world, user }) =>
    withOrder(
      { world, user },
      OrderId,
      (order) => {
        const premium =
          obstacleToInsurance(order) ??
          premiumOf(order.lines[0]?.listing.lastId ?? '', InsuranceId, order.price);
        if (premium instanceof Refusal) return premium;
        // A premium of 0 means there is nothing to pay for, so no payment is requested.
        if (premium === 0) return refuse('请选择要购买的保险');
        return {
          KeyValues: world.payments.request({
            payerId: user.id,
            amount: premium,
            purpose: '追加投保',
            // An id of its own, so that the cashier does not lead into the order's chat.
            businessId: `BX${order.id}`,
            returnUrl: ReturnUrl,
            // Passed as a function, so it judges the order as it stands when called, not as it
            // stood when the payment was requested.
            obstacle: () => obstacleToInsurance(order),
            onPaid() {
              Object.assign(order.shown, insuredFor(premium));
              world.orders.addExtra(order, { name: INSURANCE, amount: premium });
            },
          }),
        };
      },
      'buyerId',
    ),
  ),
});
