/*
 * Checks the money helpers of the order screen with worked numbers: totals, collection and service
 * fees, the bid range, and what the bid and count fields accept.
 */
import {
  bidComplaint,
  bidHint,
  correctedBid,
  filterBid,
  priceForBid,
} from '#/screens/order-confirm/ordinary/money/bid';
import { settledCount, typedCount } from '#/screens/order-confirm/ordinary/money/count';
import { collectionFee, orderTotal, serviceFee } from '#/screens/order-confirm/ordinary/money/fees';

// The first row adds 12.60 of fees, given as numbers and strings, to 30 and takes off 5. The last
// would be -1 and stops at zero.
test.each([
  [30, [5, '0.60', 1.5, '2.00', '3.5'], 5, '37.60'],
  [0.1, [0.2], undefined, '0.30'],
  [3, [1], 5, '0.00'],
])('%d with the fees %j less %s is %s', (amount, fees, face, total) => {
  expect(orderTotal(amount, fees, face)).toBe(total);
});

// Type 1 is a flat fee, whatever the amount. Type 0 is a percentage: 1.5 percent of 12.34 is
// 0.1851, charged as 0.19.
test.each([
  [1, 3, 999, '3.00'],
  [0, 1.5, 200, '3.00'],
  [0, 1.5, 12.34, '0.19'],
])('collection of type %d at %d on %d costs %s', (SxfType, SxfMoney, amount, fee) => {
  expect(collectionFee({ MoneyLimit: 0, SxfType, SxfMoney }, amount)).toBe(fee);
});

// The base is 10 + 2 = 12.00. Reaching a limit exactly already returns the limit's own text, hence
// '12' without decimals. A fee of zero is not raised to the lower limit.
test.each([
  [{}, '12.00'],
  [{ UpperLimit: 10 }, '10'],
  [{ UpperLimit: 12 }, '12'],
  [{ UpperLimit: 100, LowerLimit: 9 }, '12.00'],
  [{ LowerLimit: 20 }, '20'],
  [{ OrderMoneyPercent: 0, FeeStandard: undefined, LowerLimit: 20 }, '0.00'],
])('a service of 10 percent and 2 yuan with %j costs %s on 100', (terms, fee) => {
  expect(serviceFee({ Id: 's', OrderMoneyPercent: 10, FeeStandard: 2, ...terms }, 100)).toBe(fee);
});

test('a bid lies between four fifths of the price, raised to the cent, and a cent below the price', () => {
  expect([100, 12.34, 0.05].map(bidHint)).toEqual(['80.00-99.99', '9.88-12.33', '0.04-0.04']);
});

// At 0.03 the lower bound is 0.024 raised to 0.03, and the upper is 0.02. Both are accepted, and
// 0.01 is replaced by the lower bound.
test.each([
  ['120', 100, '99.99', 99.99],
  ['9', 100, '80.00', 80],
  ['', 100, '80.00', 100],
  ['80', 100, undefined, 80],
  ['99.99', 100, undefined, 99.99],
  // At such a price the range is reversed.
  ['0.02', 0.03, undefined, 0.02],
  ['0.03', 0.03, undefined, 0.03],
  ['0.01', 0.03, '0.03', 0.03],
])('the bid "%s" on %d is replaced by %s and priced at %d', (bid, price, bound, unitPrice) => {
  expect([correctedBid(bid, price), priceForBid(bid, price)]).toEqual([bound, unitPrice]);
});

test('only a bid within the range is sent', () => {
  expect(['', '79.99', '80'].map((bid) => bidComplaint(bid, 100))).toEqual([
    '请输入您的出价',
    '您的出价不在价格范围内',
    undefined,
  ]);
});

test('the fields keep only what can be a bid or a count', () => {
  expect(['00.129', '.5', '1a2', '12^3', '1.2.3'].map(filterBid)).toEqual(['0.12', '0.5', '12', '12', '1.2']);
  // `Number('1,000')` is NaN, which is not above the stock, so typing leaves 1000. Only settling
  // the count brings it down to 20.
  expect(['0', '00', '21', '07', '1,000'].map((text) => typedCount(text, 20))).toEqual([
    '1',
    '',
    '20',
    '7',
    '1000',
  ]);
  expect(['', '7', '1000'].map((text) => settledCount(text, 20))).toEqual(['1', '7', '20']);
});
