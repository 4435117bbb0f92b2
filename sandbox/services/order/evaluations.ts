/*
 * Lets each side of a finished order rate the platform's agent and the other party, once per side.
 * `commentedBy` records which roles have rated, and `evaluations` keeps their ratings by role.
 * `list` merges those ratings into the two parties it shows.
 */
import { CurrentRole, OrderStatus } from '#/core/api/order/codes';
import { evaluationsApi } from '#/core/api/order/evaluations';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { withOrder } from '#/sandbox/services/order/withOrder';
import { roleIn } from '#/sandbox/world/orders/record';
import { ORDER_AGENT } from '#/sandbox/world/tips';

const TRADED = [OrderStatus.Completed, OrderStatus.PartlyCompleted];

/** The evaluations in orders that were seeded as commented. */
const SEEDED = [
  { StarsCount: 5, Remark: '回复很快，全程都有耐心跟进。' },
  { StarsCount: 4, Remark: '' },
];

export const evaluations = serve(evaluationsApi, {
  list: signedIn(({ OrderId }, { world, user }) =>
    withOrder({ world, user }, OrderId, (order) => {
      const role = roleIn(order, user.id) ?? CurrentRole.Buyer;
      const partnerId = role === CurrentRole.Buyer ? order.sellerId : order.buyerId;
      const IsComment = order.commentedBy.includes(role);
      // Orders marked as commented but without saved ratings show the seeded ones. Before any
      // rating, both parties get 0 stars and an empty remark.
      const saved = IsComment ? (order.evaluations?.[role] ?? SEEDED) : [];
      // Ratings are matched by position: index 0 is the agent and index 1 the partner. Submitted
      // items must keep this order.
      return [
        {
          Type: 1,
          NickName: ORDER_AGENT.name,
          Avatar: ORDER_AGENT.avatar,
          FavorablePerc: ORDER_AGENT.praise,
        },
        { Type: 1 + role, Avatar: world.users.byId(partnerId)?.avatar, FavorablePerc: '99.2' },
      ].map((party, index) => ({ ...party, IsComment, StarsCount: 0, Remark: '', ...saved[index] }));
    }),
  ),
  submit: signedIn((items, context) =>
    withOrder(context, items[0]?.OrderId, (order) => {
      const role = roleIn(order, context.user.id) ?? CurrentRole.Buyer;
      if (!TRADED.includes(order.status)) return refuse('交易完成后才能评价');
      if (order.commentedBy.includes(role)) return refuse('该订单已评价');
      order.commentedBy.push(role);
      // Spreads the existing ratings first, so one side's submission keeps the other's.
      order.evaluations = {
        ...order.evaluations,
        [role]: items.map(({ StarsCount, Remark }) => ({ StarsCount, Remark })),
      };
      return true;
    }),
  ),
});
