/*
 * Tells how a payment stands, with paidAt on the pay order as the mark of being paid. Both state
 * calls query the banks first, askProvider may complete a collected attempt, and returnUrl only
 * reads.
 */
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';
import type { PayOrder } from '#/sandbox/world/funds/payments';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

const stateOf = ({ paidAt, businessId, id }: PayOrder) => ({
  State: paidAt ? PAID : '等待支付',
  BizOrderId: businessId,
  OrderId: id,
});

/** Returns the pay order, after taking in what the banks have reported meanwhile. */
function latestOf({ checkout, quickPay }: World, user: User, id: string) {
  const payOrder = checkout.payOrderOf(user, id);
  // Runs only for an order that was found. Its result is not used, so news from the banks has to
  // reach the caller through the order itself.
  if (!(payOrder instanceof Refusal)) quickPay.queryBanks(payOrder);
  return payOrder;
}

export const payResult = serve(payResultApi, {
  state: signedIn(({ OrderId }, { world, user }) => {
    const payOrder = latestOf(world, user, OrderId);
    return payOrder instanceof Refusal ? payOrder : stateOf(payOrder);
  }),

  userState: signedIn(({ OrderId }, { world, user }) => {
    const payOrder = latestOf(world, user, OrderId);
    // OrderId holds the business id here, whereas stateOf puts that in BizOrderId.
    return payOrder instanceof Refusal
      ? payOrder
      : { State: stateOf(payOrder).State, OrderId: payOrder.businessId };
  }),

  askProvider: signedIn(({ velThirdOrderId }, { world: { checkout }, user }) => {
    const attempt = checkout.attemptOf(user, velThirdOrderId);
    if (attempt instanceof Refusal) return attempt;
    // The paidAt test keeps repeated questions from completing a paid order again. The state is
    // read afterwards, so it can show the new payment.
    if (attempt.isCollected && !attempt.payOrder.paidAt) checkout.complete(attempt);
    return stateOf(attempt.payOrder);
  }),

  returnUrl: signedIn(({ OrderId }, { world, user }) => {
    const payOrder = world.checkout.payOrderOf(user, OrderId);
    return payOrder instanceof Refusal ? payOrder : payOrder.returnUrl;
  }),
});
