/*
 * Runs publishing, editing and repricing against a whole sandbox world. publication() builds a new
 * world for each test, so payments and stock changes in one do not reach another. Within a test
 * the order matters, because a successful edit or price change makes the earlier RowVer stale.
 */
import type { GoodsPublishRequest } from '#/core/api/goods/publishing';
import { Refusal } from '#/sandbox/gateway/refusal';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { granted } from '#/sandbox/world/granted';
import { inferRequest } from '#/sandbox/world/publishing/stored';
import { createWorld } from '#/sandbox/world/world';

/** The demo seller publishes three pieces of equipment with a deposit of five yuan each. */
function publication() {
  const world = createWorld();
  const seller = world.users.named('seller');
  // The inferred request has its forms and attributes filled in, so a test can change one field
  // and know what causes the refusal.
  const known = inferRequest(granted(world.goods.get(GOODS.equipment)), seller);
  const request: GoodsPublishRequest = {
    ...known,
    Title: '绝世好剑',
    TransactionOptionsInfo: { ...known.TransactionOptionsInfo, OpenDepositCompensation: true },
  };
  return { ...world, seller, request };
}

test('goods with a deposit are listed once it is paid; an edit pays only what is missing, and is refused after a sale', () => {
  const { publications, payments, goods, seller, request } = publication();
  const { IsPayCash, PayData, GoodsNo } = granted(publications.add(seller, request));
  const number = GoodsNo?.[0] ?? '';
  // Before the payment the number is already assigned, but no goods are found under it.
  expect([IsPayCash, goods.get(number)]).toEqual([true, undefined]);
  const payOrder = granted(payments.open(PayData ?? {}, seller.id));
  expect(payOrder).toMatchObject({ amount: 15, returnUrl: expect.not.stringContaining('{goodsId}') });
  // Settling the order is what lists the goods, through the onPaid callback of submit.
  payments.settle(payOrder, 0);
  expect(goods.get(number)).toMatchObject({ title: '绝世好剑', stock: 3 });

  const { GoodsNo: ShopNo, RowVer } = granted(publications.stored(seller, number));
  const edit = { ...request, ShopNo, RowVer, Title: '更好的剑' };
  const listing = granted(goods.get(number));
  // Imitates the sale of one piece. The row version contains the stock, so the loaded one no
  // longer matches.
  listing.stock = 2;
  expect(publications.edit(seller, edit)).toBeInstanceOf(Refusal);
  // With the old stock the row version is the same as before, and the very same edit goes through.
  listing.stock = 3;
  const edited = granted(publications.edit(seller, edit));
  // The edit needs a deposit of 15 again, and 15 has been paid, so nothing is due.
  expect(edited.IsPayCash).toBe(false);
  expect(goods.get(edited.GoodsNo?.[0])).toMatchObject({ title: '更好的剑' });
  // The first edit has replaced the listing, so repeating it is refused.
  expect(publications.edit(seller, edit)).toBeInstanceOf(Refusal);
});

// Each case spoils one field of a request that is otherwise complete.
test.each([
  ['a sensitive word', { Title: '送外挂' }],
  ['a price beyond the bounds', { Price: '6000.00' }],
  ['an attribute left out', { ShopAttributeInfoList: [] }],
])('goods with %s are refused, and so are those of others', (_fault, change) => {
  const { publications, users, seller, request } = publication();
  expect(publications.add(seller, { ...request, ...change })).toBeInstanceOf(Refusal);
  expect(publications.stored(users.named('buyer'), GOODS.equipment)).toBeInstanceOf(Refusal);
});

test('a new price keeps what was published, and a card puts the goods on top once', () => {
  const { publications, topCards, goods, seller } = publication();
  const { RowVer } = granted(publications.stored(seller, GOODS.coins));
  const change = { GoodsNumber: GOODS.coins, UnitPrice: 120, Inventory: 9, RowVer };
  // 5 yuan is below the lowest price for this type of goods.
  expect(publications.changePrice(seller, { ...change, UnitPrice: 5 })).toBeInstanceOf(Refusal);
  expect(publications.changePrice(seller, change)).toBeUndefined();
  expect(publications.changePrice(seller, change)).toBeInstanceOf(Refusal);

  // The old number still leads to the old listing, which names its successor.
  const renewed = granted(goods.get(goods.get(GOODS.coins)?.replacedBy));
  expect(renewed).toMatchObject({ title: '7500万金=120元', price: 120, stock: 9 });
  // The seller holds no card yet.
  expect(topCards.use(seller, renewed)).toMatchObject({ code: 6004 });
  topCards.buy(seller);
  // The second card shows that the later refusal is not for lack of cards, and the final count
  // that a refused use costs none.
  topCards.buy(seller);
  expect(topCards.use(seller, renewed)).toBeUndefined();
  expect(topCards.use(seller, renewed)).toBeInstanceOf(Refusal);
  expect(topCards.countOf(seller)).toBe(1);
});
