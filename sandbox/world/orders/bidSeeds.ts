/*
 * Files the price reductions that the world starts with, in every stage from unpaid to accepted,
 * refused or withdrawn. Named seeds come first and generated old ones after them, and a seed's
 * place in that list gives both its serial number and its age. Accepted seeds borrow an order that
 * has already been seeded, while the others get one built from a listing and the offered price.
 */
import dayjs from 'dayjs';
import { PriceReductionStatus as Status } from '#/core/api/order/codes';
import type { Clock } from '#/sandbox/world/clock';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { product, sum } from '#/sandbox/world/money';
import { type Bids, bidIds } from '#/sandbox/world/orders/bids';
import { type Orders, orderDealTypeOf } from '#/sandbox/world/orders/orders';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import type { Users } from '#/sandbox/world/users';

/**
 * A price reduction that the demo buyer asked for. Goods and price are given here, or come from the resulting order.
 */
type BidSeed = { status: Status; count?: number; days?: number; reason?: string; refunded?: boolean } & (
  | { goods: string; offered: number }
  | { accepted: string }
);

/**
 * The refunded mark decides whether a refund is filed; the status alone would not tell, since a
 * request that was never paid fails too.
 */
const sellerRefused = { status: Status.Failed, reason: '卖家未同意降价', refunded: true };
const recalled = { status: Status.Withdrawn, reason: '买家撤销求降价', refunded: true };
const neverPaid = { status: Status.Failed, reason: '' };

/** Newest first. The first two are for goods of different types on one server. */
const NAMED = {
  equipment: { status: Status.AwaitingSeller, goods: GOODS.equipment, offered: 236.5, count: 2 },
  account: { status: Status.AwaitingSeller, goods: GOODS.account, offered: 1100, days: 7 },
  coins: { status: Status.AwaitingSeller, goods: GOODS.sellerCoins, offered: 45, count: 10, days: 3 },
  unpaid: { status: Status.Unpaid, goods: GOODS.mobileAccount, offered: 420 },
  accepted: { status: Status.Accepted, accepted: ORDERS.shipping },
  underReview: { status: Status.AcceptedSecond, accepted: ORDERS.underReview },
  awaitingAgent: { status: Status.AcceptedThird, accepted: ORDERS.awaitingAgent },
  withdrawn: { ...recalled, goods: GOODS.assigned, offered: 250 },
  failed: { ...sellerRefused, goods: GOODS.sellerEquipment, offered: 75 },
  neverPaid: { ...neverPaid, goods: GOODS.everyPicture, offered: 160 },
} satisfies Record<string, BidSeed>;

/** Old ones, which give both parties a second page. */
const ENDINGS = [sellerRefused, recalled, neverPaid];
/**
 * Four goods times three endings make twelve requests. The bid is spread last, but shares no field
 * with an ending.
 */
const HISTORY: BidSeed[] = [
  { goods: GOODS.equipment, offered: 220 },
  { goods: GOODS.noPictures, offered: 6.5 },
  { goods: GOODS.roomEquipment, offered: 30 },
  { goods: GOODS.mobileAccount, offered: 400 },
].flatMap((bid) => ENDINGS.map((ending) => ({ ...ending, ...bid })));

/**
 * The named ones must stay in front: their exported ids are worked out from their position among
 * themselves, which has to equal their position here.
 */
const SEEDS: BidSeed[] = [...Object.values(NAMED), ...HISTORY];

/**
 * An accepted request points to the order that came of it. Any other uses the order id that
 * belongs to its serial.
 */
function idsOf(seed: BidSeed, serial: number) {
  const { id, orderId } = bidIds(serial);
  return { id, orderId: 'accepted' in seed ? seed.accepted : orderId };
}

/** The ids of the requests that tests, journeys and the tour refer to. */
export const BIDS = Object.fromEntries(
  Object.entries(NAMED).map(([name, seed], index) => [name, idsOf(seed, index + 1)]),
) as Record<keyof typeof NAMED, ReturnType<typeof idsOf>>;

/**
 * Orders and goods must have been seeded before, as both are looked up here.
 */
export function seedBids(bids: Bids, clock: Clock, users: Users, shelf: GoodsShelf, orders: Orders) {
  const buyerId = users.named('buyer').id;
  const sellerId = users.named('seller').id;

  function orderFor(seed: BidSeed) {
    if ('accepted' in seed) return granted(orders.get(seed.accepted));
    const { goods, offered, count = 1 } = seed;
    const listing = granted(shelf.get(goods));
    // The offer is per piece: 236.5 for each of 2 gives a price of 473. Seeded requests carry no
    // fee.
    return {
      dealType: orderDealTypeOf(listing),
      buyerId,
      sellerId,
      lines: [{ listing, count, unitPrice: offered }],
      price: product(offered, count),
      fee: 0,
    };
  }

  for (const [index, seed] of SEEDS.entries()) {
    const { status, days = 30, reason = '', refunded } = seed;
    const { id, orderId } = idsOf(seed, index + 1);
    // A copy with its id set, so filing a request does not alter the seeded order it was taken
    // from.
    const order = { ...orderFor(seed), id: orderId };
    // Seven hours apart, starting two hours ago: the first is 2 hours old, the tenth 65, and the
    // last of the 22 is 149.
    const createdAt = clock.ago(2 + index * 7, 'hour');
    // Counts from the request's creation, not from now. The coins request, created 16 hours ago
    // with 3 days to run, therefore has 56 hours left.
    const later = (amount: number, unit: 'hour' | 'day') => clock.stamp(dayjs(createdAt).add(amount, unit));
    // One hour after creation is already past even for the newest request. It is worked out for
    // each seed, but filed only for those marked as refunded.
    const refund = { amount: sum(order.price, order.fee), reason, at: later(1, 'hour') };
    bids.file({
      id,
      order,
      status,
      createdAt,
      days,
      expiresAt: later(days, 'day'),
      reason,
      refunds: refunded ? [refund] : [],
    });
  }
}
