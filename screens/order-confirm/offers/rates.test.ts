import { rateTexts } from './rates';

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
