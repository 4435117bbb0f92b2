/*
 * Checks the rate texts and the proceeds of offers priced either way round; a positive
 * SingleUnitPrice wins over UnitPrice.
 */
import { proceedsOf, rateTexts } from './offerRates';

test.each([
  [{ SingleUnitPrice: 78.5, UnitPrice: 9 }, '1元= 78.50金', '1金=0.0127元'],
  [{ SingleUnitPrice: 0, UnitPrice: 0.0167 }, '1元=59.88金', '1金=0.0167元'],
  [{ SingleUnitPrice: 0, UnitPrice: 0 }, '1元=0.00金', '1金=0.0000元'],
])('%j reads "%s" and "%s"', (price, perYuan, perUnit) => {
  expect(rateTexts(price, { unit: '金', decimals: 2, yuanPerUnit: price.UnitPrice })).toEqual({
    perYuan,
    perUnit,
  });
});

// 2001 / 102.5 is 19.5219…, shown as 19.52. Without any price the product is NaN, which saveNumber
// counts as zero.
test.each([
  ['2000', { SingleUnitPrice: 102.5 }, '19.51'],
  ['2001', { SingleUnitPrice: 102.5 }, '19.52'],
  ['', { SingleUnitPrice: 100 }, '0.00'],
  ['2000', { SingleUnitPrice: 0, UnitPrice: 0.01 }, '20.00'],
  ['2000', {}, '0.00'],
])('"%s" units at %j bring %s', (count, price, proceeds) => {
  expect(proceedsOf(count, price)).toBe(proceeds);
});
