import { clampedCount, sheetRateTexts } from './amounts';

test.each([
  [{ SingleUnitPrice: 100 }, '1元 =100.0000金', '1 金 = 0.01元'],
  [{ SingleUnitPrice: 102.5 }, '1元 =102.5000金', '1 金 = 0.0098元'],
  [{}, '1元 =0.0000金', '1 金 = 0元'],
])('the sheet writes %j as "%s" and "%s"', (price, perYuan, perUnit) => {
  expect(sheetRateTexts({ ...price, NumUnit: '金' })).toEqual({ perYuan, perUnit });
});

test.each([
  ['', 100, 500, '100'],
  ['300', 100, 500, '300'],
  ['501', 100, 500, '500'],
  ['300', 500, 100, '100'],
  ['50', 500, 100, '500'],
  ['501', 100, null, '501'],
])('"%s" between %i and %s becomes %s', (count, MinNum, MaxNum, clamped) => {
  expect(clampedCount(count, { MinNum, MaxNum })).toBe(clamped);
});
