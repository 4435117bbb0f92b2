import Big from 'big.js';
import { type Amount, toDecimal } from '#/core/money/decimal';

/**
 * What a quantity costs in the mall, rounded up to the cent. 0 if the quantity is unreadable, or if the offer states no
 * units per yuan.
 */
export function amountOfUnits(units: Amount, unitsPerYuan: Amount) {
  const quantity = toDecimal(units);
  const ratio = toDecimal(unitsPerYuan);
  if (!quantity || !ratio || ratio.eq(0)) return 0;
  return quantity.div(ratio).round(2, Big.roundUp).toNumber();
}
