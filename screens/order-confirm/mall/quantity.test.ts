import { MallBuyType } from '#/core/api/order/offerOrders';
import {
  adaptQuantity,
  calcNum2,
  confirmTotalOf,
  countOf,
  leastQuantity,
  setEndInput,
  type Terms,
} from './quantity';

const { ByAmount, ByCount } = MallBuyType;
const TERMS: Terms = { SingleUnitPrice: 100, MinNum: 100, Inventory: 10_000, minJsNum: 0 };

function typing(mode: MallBuyType, texts: string[], terms = TERMS) {
  return texts.reduce((quantity, text) => calcNum2(quantity, text, terms), leastQuantity(mode, terms));
}

test.each([
  [ByCount, '007', '7'],
  [ByCount, '1..2.3元', '1.23'],
  [ByCount, '1.234567', '1.2345'],
  [ByAmount, '12.345', '12.34'],
  [ByAmount, '12.', '12.'],
  [ByAmount, '-.5', '.5'],
])('in mode %i, "%s" is kept as "%s"', (mode, text, kept) => {
  expect(typing(mode, [text])[mode === ByCount ? 'units' : 'amount']).toBe(kept);
});

test.each([
  [['5'], '1.00'],
  [['.'], '1.00'],
  [['99999'], '100.00'],
  [['5', '50', '500'], '7.00'],
  [['157'], '3.57'],
])('after typing %j with a premium of 2, the button shows %s', (texts, total) => {
  expect(confirmTotalOf(typing(ByCount, texts), TERMS, 2)).toBe(total);
});

test.each<[string, Partial<Terms>, string, boolean]>([
  ['230', { minJsNum: 100 }, '300', true],
  ['230', { minJsNum: 100, Inventory: 250 }, '200', true],
  ['170', { minJsNum: 100, Inventory: 180, MinNum: 150 }, '150', true],
  ['999', { minJsNum: 100, Inventory: 250 }, '250', false],
  ['', { minJsNum: 30 }, '100', false],
  ['230.5', {}, '230.5', false],
  // At this price, 5 units cost one cent, as does the least count of 100.
  ['5', { SingleUnitPrice: 10_000 }, '100', false],
])('a count of "%s" under %j ends as %s', (text, more, units, wasOffStep) => {
  const terms = { ...TERMS, ...more };
  expect(setEndInput(typing(ByCount, [text], terms), terms)).toMatchObject({
    settled: { units },
    wasOffStep,
  });
});

test.each<[string, Partial<Terms>, string, string]>([
  ['12.34', { minJsNum: 100 }, '1300', '13'],
  ['12.3', {}, '1230', '12.30'],
  ['0.2', {}, '100', '1.00'],
  ['500', {}, '10000', '100.00'],
  ['10', { SingleUnitPrice: 78.55 }, '786', '10.01'],
  ['10', { SingleUnitPrice: 0, UnitPrice: 0.0167 }, '599', '10.01'],
  ['10', { SingleUnitPrice: 0, UnitPrice: 0 }, '100', '0.00'],
])('an amount of %s under %j buys %s units for %s, which is the count sent', (text, more, units, amount) => {
  const terms = { ...TERMS, ...more };
  const { settled } = setEndInput(typing(ByAmount, [text], terms), terms);
  expect(settled).toMatchObject({ units, amount });
  expect(countOf(settled, terms)).toBe(Number(amount));
});

test('a settled amount stays, although its last cent buys more than the step', () => {
  const terms = { ...TERMS, SingleUnitPrice: 785, minJsNum: 100 };
  const { settled } = setEndInput(typing(ByAmount, ['1'], terms), terms);
  const retyped = calcNum2(calcNum2(settled, '1.0', terms), '1.02', terms);

  expect(settled).toMatchObject({ units: '800', amount: '1.02' });
  expect(setEndInput(settled, terms).settled).toEqual(settled);
  expect(setEndInput(retyped, terms).settled).toEqual(settled);
});

test.each<[MallBuyType, string, Partial<Terms>, Partial<Terms>, string, string]>([
  [ByAmount, '10', {}, { SingleUnitPrice: 50 }, '500', '10.00'],
  [ByAmount, '10', {}, { SingleUnitPrice: 5 }, '100', '20.00'],
  [ByCount, '500', {}, { SingleUnitPrice: 50 }, '500', '1'],
  [ByCount, '500', {}, { Inventory: 300 }, '300', '1'],
  // A stock change alone does not apply the step again. Otherwise 800 would become 900, since 1.02 yuan buys 801.
  [ByAmount, '1', { SingleUnitPrice: 785, minJsNum: 100 }, { Inventory: 9000 }, '800', '1.02'],
])(
  'in mode %i, %s entered under %j is under %j a count of %s or an amount of %s',
  (mode, text, before, after, units, amount) => {
    const former = { ...TERMS, ...before };
    const { settled } = setEndInput(typing(mode, [text], former), former);
    expect(adaptQuantity(settled, former, { ...former, ...after })).toMatchObject({ units, amount });
  },
);
