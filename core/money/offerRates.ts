import { accDiv, accMul } from '#/core/money/arithmetic';
import { saveNumber } from '#/core/money/format';

/** An offer states units per yuan, or, when that is 0, yuan per unit. */
export interface OfferPrice {
  SingleUnitPrice?: number;
  UnitPrice?: number;
}

export const statesUnitsPerYuan = ({ SingleUnitPrice }: OfferPrice) => Number(SingleUnitPrice) > 0;

/** 0 for a price of 0, which has no inverse. */
export const inverseOf = (price: number | undefined) => (Number(price) > 0 ? accDiv(1, price) : 0);

/** What a merchant pays for a count, to the nearest cent. */
export const proceedsOf = (count: string, price: OfferPrice) =>
  saveNumber(
    statesUnitsPerYuan(price) ? accDiv(count, price.SingleUnitPrice) : accMul(count, price.UnitPrice),
    2,
  );

interface RateOptions {
  unit: string;
  /** How many decimals the units for one yuan are shown with. */
  decimals: number;
  /** What to show as the price of one unit when the offer states no units per yuan. */
  yuanPerUnit: number | undefined;
}

/** The price both ways round: what a yuan buys, and what a unit costs. */
export function rateTexts(price: OfferPrice, { unit, decimals, yuanPerUnit }: RateOptions) {
  if (statesUnitsPerYuan(price)) {
    return {
      perYuan: `1元= ${saveNumber(price.SingleUnitPrice, decimals)}${unit}`,
      perUnit: `1${unit}=${saveNumber(inverseOf(price.SingleUnitPrice), 4)}元`,
    };
  }
  return {
    perYuan: `1元=${saveNumber(inverseOf(price.UnitPrice), decimals)}${unit}`,
    perUnit: `1${unit}=${saveNumber(yuanPerUnit, 4)}元`,
  };
}
