/*
 * Pins down how the money functions turn amounts and typed text into numbers and texts. The tables
 * call the functions directly and compare exact results, so a change in rounding, kept zeros or
 * blank input shows up here. The functions share no state, so the order of the cases does not
 * matter.
 */
import { accAdd, accDiv, accMul, accSub } from '#/core/money/arithmetic';
import {
  mathRound,
  roundToFixed,
  saveNumber,
  saveNumberRemoveZero,
  saveUpNumber,
  unitPriceText,
} from '#/core/money/format';
import { checkDecimalInput, checkNumberInput, cleanYuan } from '#/core/money/input';

// Cutting at four decimals also drops the -2.8e-17 that 0.3 - 0.1 - 0.2 leaves, which toFixed
// alone would print as "-0.00".
test.each([
  [0.12345, 4, '0.1234'],
  [1.23456, 2, '1.23'],
  ['9.999', 2, '10.00'],
  [1.005, 2, '1.00'],
  [0.1 + 0.2 - 0.3, 2, '0.00'],
  [0.3 - 0.1 - 0.2, 2, '0.00'],
  [-12.349, 2, '-12.35'],
  [undefined, 2, '0.00'],
])('saveNumber(%p, %p) is %p', (value, decimals, text) => expect(saveNumber(value, decimals)).toBe(text));

test('each rounding function treats small fractions and zeros in its own way', () => {
  expect([mathRound(1.005, 2), roundToFixed(1.005, 2)]).toEqual(['1.01', '1.00']);
  // The last two digits do not survive: 0.123456 scales to 123456 and back, then saveNumber cuts
  // it to 0.1234 and pads it with zeros.
  expect([mathRound(5.55e-17, 2), mathRound('0.123456', 6)]).toEqual(['0.00', '0.123400']);
  // In floating point 0.07 * 100 is 7.000000000000001. Without the rounding to two decimals before
  // Math.ceil, the result would be 0.08.
  expect([0.101, 1.001, 1.00001, 1.1, 0.07].map(saveUpNumber)).toEqual([
    '0.11',
    '1.01',
    '1.00',
    '1.10',
    '0.07',
  ]);
  expect([3, 3.1, 3.14259, 100, 10.05].map(saveNumberRemoveZero)).toEqual([
    '3',
    '3.1',
    '3.14',
    '100',
    '10.05',
  ]);
});

// Three is not in LIMITED_DECIMALS, so that row keeps its whole fraction.
test.each([
  ['a.5.6.', 2, '0.56'],
  ['12.3456', 2, '12.34'],
  ['12.3456', 3, '12.3456'],
  ['12.', 0, '12'],
  ['12.', 2, '12.'],
  ['1..2', 2, '1.2'],
  ['007.5', 2, '07.5'],
  ['007', 2, '07'],
  ['05', 2, '05'],
  ['', 2, ''],
  [1.23456, '4', '1.2345'],
])('typing %p with %p decimals leaves %p', (typed, decimals, text) =>
  expect(checkDecimalInput(typed, decimals)).toBe(text),
);

test.each([
  ['12,5', '12.5'],
  ['12,', '12.'],
  ['12.5,', '12.5'],
  ['12。5', '12.5'],
  ['0,125', '0.12'],
  ['1,234', '1234'],
  ['¥1,234.5', '1234.5'],
  ['1，234，567元', '1234567'],
])('%p is an amount of %p, whatever mark its keyboard has', (typed, amount) =>
  expect([cleanYuan(typed), checkDecimalInput(typed, 2)]).toEqual([amount, amount]),
);

test('a whole-number field keeps digits only', () => expect(checkNumberInput('00a1.20')).toBe('120'));

test.each([
  [accAdd, 19.9, 0.01, 19.91],
  [accAdd, '0.1', 0.2, 0.3],
  [accAdd, 1e-7, 1, 1.0000001],
  [accAdd, 'x', 1, Number.NaN],
  [accSub, 1.1, 0.22, '0.88'],
  [accSub, 5, 3, '2'],
  [accSub, '12.50', 2, '10.50'],
  [accSub, 1, 1e-7, '0.9999999'],
  [accSub, undefined, 1, 'NaN'],
  [accMul, 0.07, 100, 7],
  [accMul, 1.5e-7, 2, 3e-7],
  [accDiv, 0.7, 1, 0.7],
  [accDiv, 0.3, 0.1, 3],
  [accDiv, 1, 0, Number.POSITIVE_INFINITY],
])('%p of %p and %p is exactly %p', (operation, a, b, result) => expect(operation(a, b)).toBe(result));

// Unlike checkDecimalInput, which joins what follows the first point, cleanYuan stops at a second
// one: "1.2.3" reads 1.2, not 1.23.
test.each([
  ['012.345', '12.34'],
  ['.5', '0.5'],
  ['1.2.3', '1.2'],
  ['12.', '12.'],
  ['00', '0'],
  ['¥8元', '8'],
  ['abc', ''],
])('an amount in yuan typed as %p reads %p', (typed, shown) => expect(cleanYuan(typed)).toBe(shown));

test('the price of one unit of game coins keeps what lies below the cent', () => {
  expect([88, 0.016667, 0.012, 12.5, undefined].map(unitPriceText)).toEqual([
    '88.00',
    '0.0167',
    '0.012',
    '12.50',
    '0.00',
  ]);
});
