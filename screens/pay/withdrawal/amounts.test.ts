import { feeLine, onLeaving, onSubmitting, onTakingAll, onTyping, withinMost } from './amounts';

const LEAST = '最小提现金额1';
const MOST = '最大提现金额9999999';
const OVER = '超出可提现金额';

test.each([
  ['007', '7'],
  ['00.5', '0.5'],
  ['.', '0.'],
  ['1.234', '1.23'],
  ['1.2.3', '1.2'],
  ['¥1,000', '1000'],
  ['abc', ''],
])('typing %p leaves %p', (typed, amount) => expect(onTyping(typed, '')).toEqual({ amount }));

test('typing after an amount below 1 names the minimum', () =>
  expect(onTyping('0.5', '0.')).toEqual({ amount: '0.5', toast: LEAST }));

test.each([
  ['leaving', '9999999', 50, ['9999999', MOST]],
  ['leaving', '60', 50.125, ['50.125', OVER]],
  ['leaving', '0.5', 50, ['1', LEAST]],
  ['leaving', '', 50, undefined],
  ['leaving', '60', undefined, undefined],
  ['all', '', 20_000_000, ['9999999', MOST]],
  ['all', '60', 50, ['50', OVER]],
  ['all', '', 0.5, ['1', LEAST]],
  ['all', '', 0, ['0', undefined]],
  ['submitting', '1', 0.5, ['0.5', OVER]],
  ['submitting', '0.5', 0.5, ['0.5', LEAST]],
  ['submitting', '0', 0, ['0', LEAST]],
  ['submitting', '50', 50, undefined],
] as const)('%s with %p of %p gives %j', (moment, amount, limit, expected) => {
  const rule = { leaving: onLeaving, all: onTakingAll, submitting: onSubmitting }[moment];
  const correction = rule(amount, limit as number);
  expect(correction && [correction.amount, correction.toast]).toEqual(expected);
});

test('no more than the most is ever sent', () =>
  expect(['10000000', '12.50'].map(withinMost)).toEqual(['9999999', '12.50']));

test.each([
  ['100', 100, {}, '0.00', '100.00'],
  ['250', 100, {}, '2.00', '248.00'],
  ['400.', 100, {}, '3.00', '397.00'],
  ['700', 100, {}, '5.00', '695.00'],
  ['700', 100, { MinMoney: 6 }, '6.00', '694.00'],
  ['700', 100, { WithdrawRate: 0 }, '0.00', '700.00'],
  ['1', 0, {}, '2.00', '-1.00'],
  ['', 0, {}, '0.00', '0.00'],
])('%p with %p free and %j costs %s', (amount, free, rule, fee, arriving) =>
  expect(feeLine(amount, { WithdrawRate: 0.01, MinMoney: 2, MaxMoney: 5, ...rule }, free)).toBe(
    `转账服务费${fee}元，实际到账金额${arriving}元`,
  ),
);
