import { checkDecimalInput } from '#/core/money/input';

/** How many pieces of the goods are published. Empty while the seller clears the field. */
export type Pieces = number | '';

/** The number of pieces in a typed text, at most `max`. 0 or nothing is no limit. */
export function typedPieces(text: string, max?: number): Pieces {
  if (text === '') return '';
  const whole = Number(checkDecimalInput(text, 0));
  return max ? Math.min(whole, max) : whole;
}

/** Ends an edit: there is always one piece at least. */
export const settledPieces = (pieces: Pieces) => Math.max(Number(pieces), 1);
