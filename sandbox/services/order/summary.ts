/*
 * Counts the signed-in user's orders by role and by tab, and adds the number of bids awaiting that
 * user to the seller's half. An order counts only under the role that its user has in it.
 */
import { CurrentRole } from '#/core/api/order/codes';
import { orderSummaryApi } from '#/core/api/order/summary';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { roleIn } from '#/sandbox/world/orders/record';
import { tabOf } from '#/sandbox/world/orders/tabs';

export const orderSummary = serve(orderSummaryApi, {
  counts: signedIn((_, { world, user }) => {
    const own = world.orders.of(user.id);
    const count = (role: CurrentRole, tab: ReturnType<typeof tabOf>) =>
      own.filter((order) => roleIn(order, user.id) === role && tabOf(order, role) === tab).length;
    const underWay = (role: CurrentRole) => ({
      Payed: count(role, 'paid'),
      Delivered: count(role, 'shipped'),
    });

    // Only the buyer's half carries unpaid orders; the paid and shipped counts are made the same
    // way for both roles.
    return {
      Buyer: { WaitingForPay: count(CurrentRole.Buyer, 'unpaid'), ...underWay(CurrentRole.Buyer) },
      Seller: { ...underWay(CurrentRole.Seller), ReducedPrice: world.bids.awaiting(user.id).length },
    };
  }),
});
