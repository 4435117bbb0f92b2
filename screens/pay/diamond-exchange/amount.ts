import { checkDecimalInput } from '#/core/money/input';

/** Names what is bought. */
export const DIAMONDS = '钻石兑换';

export const PRESETS = ['10', '20', '30', '50', '100', '200', '300', '500', '1000', '2000'] as const;

const MOST_DIAMONDS = 999_999;

const capped = (text: string) => (Number(text) > MOST_DIAMONDS ? String(MOST_DIAMONDS) : text);

/** What stays of a typed text. Capped twice: a pasted "1,000,000" is a number only once it is filtered. */
export const cleanAmount = (typed: string) =>
  typed === '0' ? '1' : capped(checkDecimalInput(capped(typed), 0));
