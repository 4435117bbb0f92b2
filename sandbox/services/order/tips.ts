/*
 * Tells who the agent of an order is, and lets the user give a gift. Both go through `withOrder`,
 * so a caller who cannot see the order is refused before either of them runs.
 */
import { tipsApi } from '#/core/api/order/tips';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { ORDER_AGENT } from '#/sandbox/world/tips';

export const tips = serve(tipsApi, {
  agent: signedIn(({ OrderId }, context) =>
    withOrder(context, OrderId, () => ({
      NickName: ORDER_AGENT.name,
      PraisePerc: ORDER_AGENT.praise,
      CustomerServiceAvatar: ORDER_AGENT.avatar,
    })),
  ),
  give: signedIn(({ OrderId, GiftId = '' }, { world, user }) =>
    withOrder({ world, user }, OrderId, () => world.tips.give(user, GiftId) ?? true),
  ),
});
