import { createChats } from '#/sandbox/world/chats/chats';
import { seedChats } from '#/sandbox/world/chats/seeds';
import type { Clock } from '#/sandbox/world/clock';
import { createFunds } from '#/sandbox/world/funds/funds';
import { createPayments } from '#/sandbox/world/funds/payments';
import { seedFunds } from '#/sandbox/world/funds/seeds';
import { createGoods } from '#/sandbox/world/goods/goods';
import { seedMerchantShelves } from '#/sandbox/world/goods/merchantShelves';
import { createOffers } from '#/sandbox/world/goods/offers';
import { seedOwnShelves } from '#/sandbox/world/goods/ownShelves';
import { seedReceivingBoard } from '#/sandbox/world/goods/receivingBoard';
import type { Ids } from '#/sandbox/world/ids';
import { createAfterSales } from '#/sandbox/world/orders/afterSales';
import { seedBids } from '#/sandbox/world/orders/bidSeeds';
import { createBids } from '#/sandbox/world/orders/bids';
import { createCancellations } from '#/sandbox/world/orders/cancellations';
import { createOrders } from '#/sandbox/world/orders/orders';
import { seedOrders } from '#/sandbox/world/orders/seeds';
import type { createPush } from '#/sandbox/world/push';
import type { Users } from '#/sandbox/world/users';

/** Creates and seeds the parts of the world that a trade involves. */
export function createMarket(clock: Clock, ids: Ids, users: Users, push: ReturnType<typeof createPush>) {
  const goods = createGoods(clock, ids, users);
  const offers = createOffers(clock, users);
  const funds = createFunds(clock);
  const payments = createPayments(clock, ids, funds);
  const chats = createChats(clock, ids, push);
  const orders = createOrders(clock, ids, funds, payments, chats);
  const afterSales = createAfterSales(clock, chats);
  const cancellations = createCancellations(ids, orders, chats);
  const bids = createBids(clock, ids, funds, payments, orders);

  seedOwnShelves(goods, clock);
  seedReceivingBoard(offers, users);
  seedMerchantShelves(offers);
  seedFunds(funds, clock, users);
  seedOrders({ clock, users, goods, offers, orders }, afterSales);
  seedBids(bids, clock, users, goods, orders);
  seedChats(chats, clock, users, goods, orders, cancellations);

  return { goods, offers, funds, payments, chats, orders, afterSales, cancellations, bids };
}
