import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { perform } from '#/sandbox/acts/act';
import { checkoutActs } from '#/sandbox/acts/checkout';
import { orderActs } from '#/sandbox/acts/orders';
import { Refusal } from '#/sandbox/gateway/refusal';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { searchGoods } from '#/sandbox/world/goods/search';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { sum } from '#/sandbox/world/money';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { createWorld } from '#/sandbox/world/world';

/** The demo buyer has ordered two of five pieces at 88 yuan each. The fee is 4.10, and the red packet 5. */
function trade() {
  const world = createWorld();
  const { users, orders, payments, funds } = world;
  const buyerId = users.named('buyer').id;
  const sellerId = users.named('seller').id;
  const goods = granted(world.goods.get(GOODS.sellerEquipment));
  const packet = world.redPackets.grant(users.named('buyer'), {
    name: '红包',
    face: 5,
    minimum: 50,
    isUsed: true,
  });
  const place = (count: number) =>
    orders.create({
      dealType: OrderDealType.SellerDirectWithProof,
      buyerId,
      sellerId,
      lines: [{ listing: goods, count, unitPrice: goods.price }],
      fee: 4.1,
      redPacket: 5,
      packet,
    });
  const order = granted(place(2));
  const parameters = () => granted(orders.requestPayment(order, 'back?id={OrderId}'));
  const payOrder = () => granted(payments.open(parameters(), buyerId));
  const money = () => ({ buyer: funds.of(buyerId).diamonds, seller: funds.of(sellerId).balance });
  return { ...world, buyerId, sellerId, goods, packet, order, place, parameters, payOrder, money };
}

test('the buyer pays once, and the seller is paid once receipt is confirmed, less the fee', () => {
  const { order, orders, payments, payOrder, money } = trade();
  const [first, second] = [payOrder(), payOrder()];
  expect(first).toMatchObject({ amount: 175.1, returnUrl: `back?id=${order.id}` });

  expect(payments.settle(first, first.amount)).toBeUndefined();
  expect(payments.settle(first, first.amount)).toBeInstanceOf(Refusal);
  expect(payments.settle(second, second.amount)).toBeInstanceOf(Refusal);
  expect(orders.confirmReceipt(order)).toBeInstanceOf(Refusal);
  expect(money()).toEqual({ buyer: 1824.9, seller: 5280 });

  orders.ship(order);
  orders.confirmReceipt(order);
  expect(orders.confirmReceipt(order)).toBeInstanceOf(Refusal);
  expect(orders.cancel(order)).toBeInstanceOf(Refusal);
  expect(money()).toEqual({ buyer: 1824.9, seller: 5445.44 });
});

test('a seller pays for the insurance that the goods were published with', () => {
  const { goods, order, orders, payments, payOrder, money } = trade();
  goods.insuranceId = 'bx-30';
  payments.settle(payOrder(), 175.1);
  orders.complete(order);
  expect(money().seller).toBe(5436.64);
});

test("money that goes on to the seller's bank card only shows in the ledger", () => {
  const { goods, order, orders, payments, payOrder, money, funds, sellerId } = trade();
  goods.paysToCard = true;
  payments.settle(payOrder(), 175.1);
  orders.complete(order);
  expect(money().seller).toBe(5280);
  expect(funds.of(sellerId).ledger.slice(0, 2)).toMatchObject([
    { type: '提现', amount: -165.44, state: '处理中' },
    { type: '交易手续费', amount: -10.56, state: '成功' },
  ]);
});

test('the goods of an order that is staged at a price have that price', () => {
  const world = createWorld();
  const staged = { account: 'buyer', dealType: 12, amount: 123.45 };
  const { orderId } = perform(checkoutActs, 'stage-payment', staged, world) as { orderId: string };
  expect(world.orders.get(orderId)).toMatchObject({
    price: 123.45,
    lines: [{ count: 1, unitPrice: 123.45 }],
  });
});

test('an act refuses an order that is not there', () => {
  const ship = () => perform(orderActs, 'seller-ships', { order: 'none' }, createWorld());
  expect(ship).toThrow('There is no such order.');
});

test('a payment that the wallet cannot cover changes nothing', () => {
  const { order, funds, payments, payOrder, buyerId, money } = trade();
  funds.move(buyerId, 'diamonds', -1900, { type: '系统调整' });
  expect(payments.settle(payOrder(), 175.1)).toMatchObject({ message: '钻石余额不足' });
  expect([order.status, money().buyer]).toEqual([OrderStatus.Unpaid, 100]);
});

test('pay parameters are valid only unchanged, and only for the user who must pay', () => {
  const { payments, parameters, buyerId, sellerId } = trade();
  expect(payments.open({ ...parameters(), Money: '0.01' }, buyerId)).toBeInstanceOf(Refusal);
  expect(payments.open(parameters(), sellerId)).toBeInstanceOf(Refusal);
});

test.each([
  ['before', false],
  ['after', true],
])('cancelling %s payment leaves stock, wallets and red packets as they were', (_when, paid) => {
  const { packet, order, orders, goods, payments, payOrder, place, money } = trade();
  const pending = payOrder();
  if (paid) payments.settle(pending, pending.amount);
  expect(place(4)).toMatchObject({ message: '商品库存不足' });

  orders.cancel(order);
  expect(payments.settle(pending, pending.amount)).toBeInstanceOf(Refusal);
  expect({ ...money(), stock: goods.stock }).toEqual({ buyer: 2000, seller: 5280, stock: 5 });
  expect(packet.isUsed).toBe(false);
});

test('a merchant who buys is refunded to the balance when the order is cancelled', () => {
  const { orders, funds, users } = createWorld();
  const merchant = () => funds.of(users.named('merchant').id);
  const { balance, diamonds } = merchant();
  orders.cancel(granted(orders.get(ORDERS.receivingPaid)));
  expect(merchant()).toMatchObject({ balance: sum(balance, 60), diamonds });
});

test('completing in part splits the price between the two', () => {
  const { order, orders, payments, payOrder, money } = trade();
  payments.settle(payOrder(), 175.1);
  orders.complete(order, 100);
  expect(order.status).toBe(OrderStatus.PartlyCompleted);
  expect(money()).toEqual({ buyer: 1900.9, seller: 5374 });
});

test('a shipped order completes by itself, and the seller is told of every step', () => {
  const { order, orders, payments, payOrder, clock, chats, sellerId, money } = trade();
  const unread = chats.unread(sellerId, ChatBusiness.Order);
  payments.settle(payOrder(), 0);
  orders.ship(order);
  clock.advance(29, 'minute');
  expect(orders.get(order.id)?.status).toBe(OrderStatus.Shipped);
  clock.advance(1, 'minute');
  expect(orders.get(order.id)?.status).toBe(OrderStatus.Completed);
  expect(money()).toEqual({ buyer: 2000, seller: 5445.44 });
  expect(chats.unread(sellerId, ChatBusiness.Order)).toBe(unread + 3);
});

test('diamonds are bought from the balance', () => {
  const { payments, funds, buyerId } = trade();
  payments.settle(granted(payments.open(payments.requestDiamonds(buyerId, 100, ''), buyerId)), 60.5);
  expect(funds.of(buyerId)).toMatchObject({ balance: 800, diamonds: 2100 });
});

test.each([
  ['账号', 45],
  ['游戏币', 40],
  ['装备', 20],
  ['坐骑', 0],
])('the flagship lists %s in a number that tests of paging rely on', (type, count) => {
  const query = { LastId: GAMES.flagship.Id, GoodsType: goodsTypeNamed(GAMES.flagship, type).Id };
  expect(searchGoods(createWorld().goods.onSale(), { ...query, PageIndex: 1, PageSize: 20 })).toHaveLength(
    count,
  );
});
