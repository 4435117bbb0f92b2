const LISTED_POSITIONS = 20;

/** A card list's rows: the first default card, then the other cards among the service's first twenty. */
export function orderCards<Card>(cards: readonly Card[], isDefault: (card: Card) => boolean): Card[] {
  const others = cards.slice(0, LISTED_POSITIONS).filter((card) => !isDefault(card));
  return [...cards.filter(isDefault).slice(0, 1), ...others];
}
