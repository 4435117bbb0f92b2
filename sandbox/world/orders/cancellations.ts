/*
 * Keeps buyers' requests to cancel beside the orders they concern, and tells the seller through a
 * card in the shared chat. A request first moves the order to its new status, and the card is
 * filed and posted after that has succeeded. The card carries the request's id, by which the
 * request is found again.
 */
import { ChatContentType, OrderCardKind } from '#/core/api/imservice/chatMessage';
import { OrderStatus } from '#/core/api/order/codes';
import { refuse } from '#/sandbox/gateway/refusal';
import type { Chats } from '#/sandbox/world/chats/chats';
import { notice } from '#/sandbox/world/chats/content';
import type { Ids } from '#/sandbox/world/ids';
import type { Orders } from '#/sandbox/world/orders/orders';
import type { Order } from '#/sandbox/world/orders/record';

/** Buyers' requests to cancel. */
export function createCancellations(ids: Ids, orders: Orders, chats: Chats) {
  // Lives in memory as long as this closure; entries are added and not removed.
  const requests: { id: string; order: Order; reason: string }[] = [];

  /** Files a request, and returns the `Content` of its card. */
  function card(order: Order, reason: string) {
    const Id = ids.guid('cancel request');
    requests.push({ id: Id, order, reason });
    return notice(JSON.stringify({ SubType: OrderCardKind.CancelRequest, Id }), ChatContentType.OrderCard);
  }

  return {
    card,
    // Compares the order by identity as well as the id, so an id that belongs to another order
    // gives `undefined`.
    find: (order: Order, id: string) => requests.find((each) => each.order === order && each.id === id),

    /** The seller is asked by a card in the order's chat. */
    request(order: Order, reason: string) {
      // `advance` does not compare the old status with the new one, so a repeated request is
      // stopped here, before a second card is posted.
      if (order.status === OrderStatus.CancelRequested) return refuse('已申请取消，请等待卖家处理');
      const refusal = orders.advance(order, OrderStatus.CancelRequested, reason);
      const shared = orders.sharedGroupOf(order);
      // `card` runs inside the call, so a refused request files nothing.
      if (!refusal && shared) chats.post(shared, undefined, card(order, reason));
      return refusal;
    },
  };
}

export type Cancellations = ReturnType<typeof createCancellations>;
