import type Big from 'big.js';
import { type Amount, decimalCount, toDecimal } from '#/core/money/decimal';

/** NaN when an operand is no number, as in plain arithmetic. */
function calculate(a: Amount, b: Amount, operation: (a: Big, b: Big) => Big) {
  const left = toDecimal(a);
  const right = toDecimal(b);
  return left && right ? operation(left, right).toNumber() : Number.NaN;
}

export const accAdd = (a: Amount, b: Amount) => calculate(a, b, (left, right) => left.plus(right));

/** A text, with as many decimals as the operand that has more. */
export function accSub(a: Amount, b: Amount) {
  const left = toDecimal(a);
  const right = toDecimal(b);
  if (!left || !right) return 'NaN';
  return left.minus(right).toFixed(Math.max(decimalCount(a), decimalCount(b)));
}

export const accMul = (a: Amount, b: Amount) => calculate(a, b, (left, right) => left.times(right));

/** A zero divisor gives an infinity or NaN, as in plain arithmetic. */
export function accDiv(a: Amount, b: Amount) {
  if (Number(b) === 0) return Number(a) / 0;
  return calculate(a, b, (left, right) => left.div(right));
}
