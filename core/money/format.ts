import Big from 'big.js';
import { type Amount, decimalOrZero } from '#/core/money/decimal';

const KEPT_DECIMALS = 4;

/** Cuts after the fourth decimal, then formats with exactly `decimals`. Money is `saveNumber(x, 2)`. */
export function saveNumber(value: Amount, decimals: number) {
  return decimalOrZero(value).round(KEPT_DECIMALS, Big.roundDown).toNumber().toFixed(decimals);
}

/** The price of one unit. Game coins can cost less than a cent, and then the price has up to four decimals. */
export const unitPriceText = (price: Amount) =>
  mathRound(price, KEPT_DECIMALS).replace(/(\.\d\d\d*?)0+$/, '$1');

/** Two decimals without the zeros at the end: "3", "3.1", "3.14". */
export const saveNumberRemoveZero = (value: Amount) => saveNumber(value, 2).replace(/\.00$|0$/, '');

/** Cut after two decimals, not rounded: a condition of 9.999 must not read 10.00. */
export const thresholdText = (value: Amount) => String(value ?? 0).replace(/(\.\d{2})\d+$/, '$1');

/** Rounds up to the next cent, for fees and premiums. What lies beyond four decimals is noise. */
export function saveUpNumber(value: number) {
  const cents = (Number(value.toFixed(KEPT_DECIMALS)) * 100).toFixed(2);
  return (Math.ceil(Number(cents)) / 100).toFixed(2);
}

/** Rounds halves up in decimal terms: 1.005 gives "1.01". */
export function mathRound(value: Amount, decimals: number) {
  const scaled = Math.round(Number(`${decimalOrZero(value).toFixed()}e${decimals}`));
  return saveNumber(new Big(scaled).times(`1e-${decimals}`).toFixed(), decimals);
}

/** Rounds in floating point: 1.005 gives "1.00". */
export function roundToFixed(value: number, decimals: number) {
  const scale = 10 ** decimals;
  return (Math.round(value * scale) / scale).toFixed(decimals);
}
