import { type MallOffer, OfferStatus, type ReceiveOffer } from '#/core/api/goods/merchantOffers';
import { unitsPerYuanOf, yuanPerUnitOf } from '#/screens/merchant-malls/offers/prices';
import type { OfferTerms } from './terms';

type Quantities = Partial<Record<'stock' | 'least' | 'most', number>>;

/** What the form of an offer that exists starts with. */
export function loadedTerms(offer: ReceiveOffer | MallOffer, { stock, least, most }: Quantities) {
  const initial: OfferTerms = {
    stock: String(stock ?? ''),
    price: unitsPerYuanOf(offer),
    least: String(least ?? ''),
    most: String(most ?? ''),
    status: offer.Status === OfferStatus.OffShelf ? OfferStatus.OffShelf : OfferStatus.OnShelf,
  };
  return { initial, initialYuan: yuanPerUnitOf(offer), unit: offer.Unit ?? '' };
}
