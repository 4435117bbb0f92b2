import type { ReceiveOffer } from '#/core/api/goods/offers';
import { mathRound, saveNumber } from '#/core/money/format';
import { inverseOf, type OfferPrice, statesUnitsPerYuan } from '#/core/money/offerRates';

/** The rate both ways, as the sheet writes it: units per yuan, and yuan per unit. */
export function sheetRateTexts(offer: OfferPrice & Pick<ReceiveOffer, 'NumUnit'>) {
  const unit = offer.NumUnit ?? '';
  const [unitsPerYuan, yuanPerUnit] = statesUnitsPerYuan(offer)
    ? [offer.SingleUnitPrice, inverseOf(offer.SingleUnitPrice)]
    : [inverseOf(offer.UnitPrice), offer.UnitPrice];
  return {
    perYuan: `1元 =${saveNumber(unitsPerYuan, 4)}${unit}`,
    perUnit: `1 ${unit} = ${Number(mathRound(yuanPerUnit, 4))}元`,
  };
}

/** `MaxNum` is tested first: a count above `MaxNum` becomes `MaxNum`, even if `MinNum` is larger. */
export function clampedCount(count: string, { MinNum, MaxNum }: { MinNum: number; MaxNum?: number | null }) {
  if (Number(count) > (MaxNum ?? Infinity)) return String(MaxNum);
  return Number(count) < MinNum ? String(MinNum) : count;
}
