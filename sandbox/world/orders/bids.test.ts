/*
 * Follows one price reduction from its payment to each way it can end, checking its status, the
 * listing's stock and the buyer's diamonds together. The helper places the request and opens its
 * payment without settling it, so a test decides whether and when the money moves.
 */
import { OrderStatus, PriceReductionStatus as Status } from '#/core/api/order/codes';
import { Refusal } from '#/sandbox/gateway/refusal';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { orderDealTypeOf } from '#/sandbox/world/orders/orders';
import { createWorld } from '#/sandbox/world/world';

/** The demo buyer has bid 75 yuan for each of two of five pieces, with a fee of 3. */
function bidding() {
  const world = createWorld();
  const { bids, users, goods, payments, funds } = world;
  const buyerId = users.named('buyer').id;
  const listing = granted(goods.get(GOODS.sellerEquipment));
  const order = {
    dealType: orderDealTypeOf(listing),
    buyerId,
    sellerId: listing.ownerId,
    lines: [{ listing, count: 2, unitPrice: 75 }],
    price: 150,
    fee: 3,
  };
  // The 30 days are what the lapse case below has to let pass.
  const bid = bids.place(order, 30);
  const payOrder = granted(payments.open(granted(bids.requestPayment(bid, '')), buyerId));
  return {
    ...world,
    bid,
    listing,
    // Deferred, so that a test can act on the request before it is paid.
    pay: () => payments.settle(payOrder, payOrder.amount),
    diamonds: () => funds.of(buyerId).diamonds,
  };
}

test('an accepted request becomes a paid order at the lower price, and takes its stock only then', () => {
  const { bids, bid, listing, pay, orders, diamonds } = bidding();
  expect(bids.accept(bid)).toBeInstanceOf(Refusal);
  pay();
  // The payment takes 150 + 3 from 2000 diamonds, while all five pieces are still in stock.
  expect([bid.status, listing.stock, diamonds()]).toEqual([Status.AwaitingSeller, 5, 1847]);

  expect(bids.accept(bid)).toBeUndefined();
  expect(orders.get(bid.order.id)).toMatchObject({ status: OrderStatus.Paid, price: 150, fee: 3 });
  expect([bid.status, listing.stock]).toEqual([Status.Accepted, 3]);
  // Once accepted, the request is final: none of the four actions may touch it again.
  for (const act of [bids.accept, bids.reject, bids.recall, bids.cancel]) {
    expect(act(bid)).toBeInstanceOf(Refusal);
  }
});

test.each([
  ['reject', Status.Failed],
  ['recall', Status.Withdrawn],
  ['lapse', Status.Failed],
] as const)('%s refunds a paid request, once', (ending, status) => {
  const { bids, bid, pay, clock, diamonds } = bidding();
  pay();
  if (ending === 'lapse') clock.advance(30, 'day');
  else bids[ending](bid);
  // A second ending must be refused, or the buyer could be paid back twice.
  expect(bids.recall(bid)).toBeInstanceOf(Refusal);
  expect([bid.status, diamonds()]).toEqual([status, 2000]);
  // The refund includes the fee: 2 × 75 + 3 = 153.
  expect(bid.refunds).toMatchObject([{ amount: 153 }]);
});

test('a cancelled request can no longer be paid, and has nothing to refund', () => {
  const { bids, bid, pay, diamonds } = bidding();
  bids.cancel(bid);
  // The payment was opened before the cancellation, so the refusal has to come when it is settled.
  expect(pay()).toBeInstanceOf(Refusal);
  expect([bid.status, bid.refunds, diamonds()]).toEqual([Status.Failed, [], 2000]);
});
