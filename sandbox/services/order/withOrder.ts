import { NO_SUCH_ORDER } from '#/core/api/order/orders';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Order } from '#/sandbox/world/orders/record';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

/** Returns what `act` returns. Refuses if the caller is no party of the order, or is not on the given `side`. */
export function withOrder<Answer>(
  { world, user }: { world: World; user: User },
  id: string | undefined,
  act: (order: Order) => Answer,
  side?: 'buyerId' | 'sellerId',
) {
  const order = world.orders.seenBy(user.id, id);
  if (!order) return refuse('订单不存在', NO_SUCH_ORDER);
  return side && order[side] !== user.id ? refuse('您无权进行此操作') : act(order);
}
