import Big from 'big.js';
import type { Offer } from '#/sandbox/world/goods/offers';

const worthOf = ({ unitsPerYuan, yuanPerUnit = 0 }: Offer, units: number) =>
  unitsPerYuan > 0 ? Big(units).div(unitsPerYuan) : Big(units).times(yuanPerUnit);

/** Yuan for one unit, whichever way the offer states its price. */
export const unitPriceOf = (offer: Offer, decimals = 4) => worthOf(offer, 1).round(decimals).toNumber();

/** The mall rounds up to the cent. */
export const costOf = (offer: Offer, units: number) => worthOf(offer, units).round(2, Big.roundUp).toNumber();

/** What a shipper is paid: cut after the fourth decimal, then rounded to the cent in floating point. */
export const proceedsOf = (offer: Offer, units: number) =>
  Number(worthOf(offer, units).round(4, Big.roundDown).toNumber().toFixed(2));

/** The whole units that a sum pays for. */
export function unitsFor({ unitsPerYuan, yuanPerUnit }: Offer, amount: number) {
  const units = yuanPerUnit ? Big(amount).div(yuanPerUnit) : Big(amount).times(unitsPerYuan);
  return units.round(0, Big.roundDown).toNumber();
}
