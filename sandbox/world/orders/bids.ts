import { refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import { sum } from '#/sandbox/world/money';
import type { NewOrder } from '#/sandbox/world/orders/orders';

type PricedOrder = NewOrder & { price: number; fee: number };

/** A price-reduction request. It is paid in advance, and takes no stock until the seller agrees. */
interface Bid {
  id: string;
  /** What it becomes when the seller agrees. */
  order: PricedOrder;
  createdAt: string;
  expiresAt: string;
  paidAt?: string;
}

export function createBids(clock: Clock, ids: Ids, payments: Payments) {
  const bids: Bid[] = [];

  return {
    all: () => bids,

    /** Those that are paid, and that the seller can still answer. */
    awaiting: (sellerId: NewOrder['sellerId']) =>
      bids.filter(
        ({ order, paidAt, expiresAt }) =>
          order.sellerId === sellerId && paidAt && clock.now().isBefore(expiresAt),
      ),

    /** Files the bid, and gives its pay parameters. */
    place(order: PricedOrder, days: number, returnUrl: string) {
      const bid: Bid = {
        id: `JJ${20250318000000 + ids.next('bid')}`,
        order,
        createdAt: clock.stamp(),
        expiresAt: clock.ahead(days, 'day'),
      };
      bids.push(bid);
      return payments.request({
        payerId: order.buyerId,
        amount: sum(order.price, order.fee),
        purpose: '求降价',
        businessId: bid.id,
        returnUrl,
        obstacle: () => (bid.paidAt ? refuse('订单已支付') : undefined),
        onPaid() {
          bid.paidAt = clock.stamp();
        },
      });
    },
  };
}
