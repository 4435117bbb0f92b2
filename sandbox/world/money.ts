import Big from 'big.js';

// Amounts are yuan, as on the wire; sums are exact and end on a whole cent.

export const sum = (...amounts: number[]) =>
  amounts
    .reduce((total, amount) => total.plus(amount), Big(0))
    .round(2)
    .toNumber();

export const product = (price: number, factor: number) => Big(price).times(factor).round(2).toNumber();

export const quotient = (amount: number, divisor: number, decimals = 4) =>
  divisor === 0 ? 0 : Big(amount).div(divisor).round(decimals).toNumber();
