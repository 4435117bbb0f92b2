import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { FundArrival, type PublishDraft } from '#/core/publish/draft';

/**
 * Where the money of a sale goes, as the row shows it and the request says it. New goods fall back to the platform
 * account for want of a card; stored goods keep their way, and may have lost their card.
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
