import { PriceReductionStatus as Status } from '#/core/api/order/codes';
import { Refusal, refuse } from '#/sandbox/gateway/refusal';
import type { Clock } from '#/sandbox/world/clock';
import type { Funds } from '#/sandbox/world/funds/funds';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { Ids } from '#/sandbox/world/ids';
import { sum } from '#/sandbox/world/money';
import type { NewOrder, Orders } from '#/sandbox/world/orders/orders';
import type { Order } from '#/sandbox/world/orders/record';

/** Lower serials belong to the seeds. */
const FIRST_SERIAL = 1000;

type PricedOrder = NewOrder & Pick<Order, 'price' | 'fee'>;

/** A price-reduction request. It is paid in advance, and takes no stock until the seller agrees. */
export interface Bid {
  id: string;
  /** The order that it becomes when the seller agrees. */
  order: PricedOrder & { id: string };
  status: Status;
  createdAt: string;
  /** How many days it is valid. */
  days: number;
  expiresAt: string;
  /** Why it has failed. */
  reason: string;
  refunds: Order['refunds'];
}

export const bidIds = (serial: number) => ({
  id: `JJ${20250318000000 + serial}`,
  orderId: `JD${20250318000000 + serial}`,
});

/** Every operation returns a refusal if the request's status does not allow it, and else `undefined`. */
export function createBids(clock: Clock, ids: Ids, funds: Funds, payments: Payments, orders: Orders) {
  const bids: Bid[] = [];

  /** Ends a request, and refunds what has been paid for it. */
  function end(bid: Bid, status: Status.Withdrawn | Status.Failed, reason: string) {
    const { buyerId, price, fee } = bid.order;
    if (bid.status === Status.AwaitingSeller) {
      const amount = sum(price, fee);
      funds.move(buyerId, 'diamonds', amount, { type: '求降价退款', remark: `单号 ${bid.id}` });
      bid.refunds.push({ amount, reason, at: clock.stamp() });
    }
    bid.status = status;
    bid.reason = reason;
    return undefined;
  }

  /** Nothing runs in the background: a time limit takes effect when the request is read. */
  function current(bid: Bid) {
    const isOpen = bid.status === Status.Unpaid || bid.status === Status.AwaitingSeller;
    if (isOpen && !clock.now().isBefore(bid.expiresAt)) {
      end(bid, Status.Failed, bid.status === Status.Unpaid ? '买家超时未支付' : '卖家超时未处理');
    }
    return bid;
  }

  /** Newest first. */
  const all = () => bids.map(current).sort((a, b) => b.createdAt.localeCompare(a.createdAt));

  /** An operation for requests of one status. */
  const from =
    (status: Status, run: (bid: Bid) => Refusal | undefined) =>
    (bid: Bid): Refusal | undefined =>
      current(bid).status === status ? run(bid) : refuse('求降价状态已变更，请刷新后再试');

  const unlessPaid = (bid: Bid) => from(Status.Unpaid, () => undefined)(bid);

  return {
    all,
    /** Files a request as it is given. No money moves. */
    file: (bid: Bid) => void bids.push(bid),
    /** Paid requests that the seller can still answer. */
    awaiting: (sellerId: string) =>
      all().filter(({ order, status }) => order.sellerId === sellerId && status === Status.AwaitingSeller),

    place(order: PricedOrder, days: number): Bid {
      const { id, orderId } = bidIds(FIRST_SERIAL + ids.next('bid'));
      const createdAt = clock.stamp();
      const expiresAt = clock.ahead(days, 'day');
      const file = { id, order: { ...order, id: orderId }, createdAt, days, expiresAt };
      const bid: Bid = { ...file, status: Status.Unpaid, reason: '', refunds: [] };
      bids.push(bid);
      return bid;
    },

    /** The pay parameters of an unpaid request. Of several pay orders made from them, only one can be paid. */
    requestPayment: (bid: Bid, returnUrl: string) =>
      unlessPaid(bid) ??
      payments.request({
        payerId: bid.order.buyerId,
        amount: sum(bid.order.price, bid.order.fee),
        purpose: '求降价',
        businessId: bid.id,
        returnUrl,
        obstacle: () => unlessPaid(bid),
        onPaid() {
          bid.status = Status.AwaitingSeller;
        },
      }),

    accept: from(Status.AwaitingSeller, (bid) => {
      const order = orders.create(bid.order);
      if (order instanceof Refusal) return order;
      bid.status = Status.Accepted;
      return orders.markPaid(order);
    }),
    reject: from(Status.AwaitingSeller, (bid) => end(bid, Status.Failed, '卖家未同意降价')),
    recall: from(Status.AwaitingSeller, (bid) => end(bid, Status.Withdrawn, '买家撤销求降价')),
    cancel: from(Status.Unpaid, (bid) => end(bid, Status.Failed, '买家取消交易')),
  };
}

export type Bids = ReturnType<typeof createBids>;
