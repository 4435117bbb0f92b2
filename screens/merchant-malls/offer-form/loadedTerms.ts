import { type MallOffer, OfferStatus, type ReceiveOffer } from '#/core/api/goods/merchantOffers';
import { statesUnitsPerYuan } from '#/core/money/offerRates';
import { unitsPerYuanOf, yuanPerUnitOf } from '#/screens/merchant-malls/offers/prices';
import type { OfferTerms } from './terms';

type Quantities = Partial<Record<'stock' | 'least' | 'most', number>>;

/** The price with all decimals, which the lists cut off: an unchanged price is sent as it is stored. */
function storedPrice(offer: ReceiveOffer | MallOffer) {
  const stored = statesUnitsPerYuan(offer) ? offer.SingleUnitPrice : offer.UnitPriceByMoney;
  const cut = unitsPerYuanOf(offer);
  return Number(cut) === Number(stored ?? 0) ? cut : String(stored);
}

/** The initial values for editing an existing offer. */
export function loadedTerms(offer: ReceiveOffer | MallOffer, { stock, least, most }: Quantities) {
  const initial: OfferTerms = {
    stock: String(stock ?? ''),
    price: storedPrice(offer),
    least: String(least ?? ''),
    most: String(most ?? ''),
    status: offer.Status === OfferStatus.OffShelf ? OfferStatus.OffShelf : OfferStatus.OnShelf,
  };
  return { initial, initialYuan: yuanPerUnitOf(offer), unit: offer.Unit ?? '' };
}
