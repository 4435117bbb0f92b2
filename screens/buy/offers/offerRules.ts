import type { MallOffer, ReceiveOffer } from '#/core/api/goods/offers';
import { accMul } from '#/core/money/arithmetic';
import { mathRound, saveNumber } from '#/core/money/format';
import { amountOfUnits } from '#/core/money/mallAmount';
import { Channel, type Offer } from './channels';

export const OFFERS_PER_PAGE = 3;

/** An offer of either channel. The channel decides which of the optional fields are set. */
type Terms = Offer &
  Partial<Pick<MallOffer, 'KucunNum' | 'MinJsNum'> & Pick<ReceiveOffer, 'MaxReceiveCount' | 'SinglePrice'>>;

/** What an offer's row shows. */
export interface Entry {
  quantity: string;
  amount: string;
}

/** The last page always has room for the invitation to merchants, so it may hold no offer. */
export const getSwiperItem = <Row>(offers: readonly Row[]) =>
  Array.from({ length: Math.floor(offers.length / OFFERS_PER_PAGE) + 1 }, (_, page) =>
    offers.slice(page * OFFERS_PER_PAGE, (page + 1) * OFFERS_PER_PAGE),
  );

export const stepOf = (offer: Terms, type: Channel) => (type === Channel.Mall ? offer.MinJsNum : undefined);

export const firstEntry = (offer: Offer): Entry => ({
  quantity: String(offer.SalesQuantity ?? ''),
  amount: saveNumber(offer.SalesAmount, 2),
});

function entryOf(quantity: string, offer: Terms, type: Channel): Entry {
  const amount =
    type === Channel.Mall
      ? String(amountOfUnits(quantity, offer.SingleUnitPrice))
      : mathRound(accMul(quantity, mathRound(offer.SinglePrice, 4)), 2);
  return { quantity, amount };
}

export const typedEntry = (text: string, offer: Offer, type: Channel) =>
  entryOf(text.replace(/\D/g, ''), offer, type);

/**
 * Corrects the quantity when editing ends. Checks for a multiple first, so a quantity moved to a bound may be no
 * multiple.
 */
export function switchGold(typed: string, offer: Terms, type: Channel): Entry & { complaint?: string } {
  const quantity = Number(typed);
  const least = Number(offer.SalesQuantity ?? 0);
  const step = Number(stepOf(offer, type));
  if (step && quantity % step !== 0) {
    return {
      quantity: String(least),
      amount: String(offer.SalesAmount ?? 0),
      complaint: `购买数量必须是${step}的倍数！`,
    };
  }
  const most = Number((type === Channel.Mall ? offer.KucunNum : offer.MaxReceiveCount) ?? Number.NaN);
  return entryOf(String(quantity > most ? most : Math.max(quantity, least)), offer, type);
}
