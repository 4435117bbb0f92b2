import { isPayable } from './deposit';
import { hasOpenStatus, offerListOf, publishesGoods } from './kinds';

test.each([
  [6, { status: true, list: '商城商品管理', publishes: false }],
  [8, { status: true, list: '收货商品管理', publishes: false }],
  [11, { status: true, list: '点券商城商品管理', publishes: false }],
  [3, { status: true, publishes: true }],
  [5, { status: false, publishes: true }],
  [13, { status: true, publishes: false }],
  [1000, { status: true, publishes: true }],
  [1001, { status: false, publishes: true }],
])(
  'a merchant of kind %d has %j',
  (kind, { list, ...rest }: { status: boolean; publishes: boolean; list?: string }) => {
    expect({ status: hasOpenStatus(kind), publishes: publishesGoods(kind) }).toEqual(rest);
    expect(offerListOf(kind)?.label).toBe(list);
  },
);

test('a recycler publishes nothing, unless its kind is an old one', () =>
  expect([1000, 1001, 3].map((kind) => publishesGoods(kind, true))).toEqual([false, false, true]));

test.each([
  ['', false],
  ['0.99', false],
  ['1.', true],
  ['999999', true],
  ['999999.99', false],
])('a deposit of %j can be paid in: %s', (amount, verdict) => expect(isPayable(amount)).toBe(verdict));
