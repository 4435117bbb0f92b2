import { type MallOffer, OfferStatus, type ReceiveOffer } from '#/core/api/goods/merchantOffers';
import { statesUnitsPerYuan } from '#/core/money/offerRates';
import { unitsPerYuanOf, yuanPerUnitOf } from '#/screens/merchant-malls/offers/prices';
import type { OfferTerms } from './terms';

type Quantities = Partial<Record<'stock' | 'least' | 'most', number>>;

/** With all of its decimals, which the lists cut: a price that nobody touches goes out as it is stored. */
function storedPrice(offer: ReceiveOffer | MallOffer) {
  const stored = statesUnitsPerYuan(offer) ? offer.SingleUnitPrice : offer.UnitPriceByMoney;
  const cut = unitsPerYuanOf(offer);
  return Number(cut) === Number(stored ?? 0) ? cut : String(stored);
}

/** What the form of an offer that exists starts with. */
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
