import type { MallOffer, ReceiveOffer } from '#/core/api/goods/merchantOffers';
import { saveNumber } from '#/core/money/format';
import { inverseOf, statesUnitsPerYuan } from '#/core/money/offerRates';

type Priced = Pick<ReceiveOffer | MallOffer, 'SingleUnitPrice' | 'UnitPriceByMoney' | 'UnitPrice'>;

// A merchant's price in units per yuan and in yuan per unit, each cut to four decimals.

export const unitsPerYuanOf = (offer: Priced) =>
  saveNumber(statesUnitsPerYuan(offer) ? offer.SingleUnitPrice : offer.UnitPriceByMoney, 4);

export const yuanPerUnitOf = (offer: Priced) =>
  saveNumber(statesUnitsPerYuan(offer) ? inverseOf(offer.SingleUnitPrice) : offer.UnitPrice, 4);
