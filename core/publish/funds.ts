import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { FundArrival, type PublishDraft } from '#/core/publish/draft';

/**
 * Where the money of a sale goes, for the row and for the request. New goods use the platform account if there is no
 * card. Stored goods keep their choice, even if their card is gone.
 */
export function fundsOf(
  { fundArrivalIndex, cardId }: Pick<PublishDraft, 'fundArrivalIndex' | 'cardId'>,
  cards: readonly WithdrawCard[],
  isEdit = false,
) {
  const hasWay = isEdit || cards.length > 0;
  const arrival = hasWay ? fundArrivalIndex : FundArrival.Platform;
  const card = cardId ? cards.find(({ Id }) => Id === cardId) : cards[0];
  const isLost = arrival === FundArrival.BankCard && !card;
  return { arrival, card, canChangeCard: cards.length > 1 || isLost };
}
