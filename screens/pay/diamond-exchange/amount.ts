import { checkDecimalInput } from '#/core/money/input';

/** Identifies purchases of diamonds. */
export const DIAMONDS = '钻石兑换';

export const PRESETS = ['10', '20', '30', '50', '100', '200', '300', '500', '1000', '2000'] as const;

const MOST_DIAMONDS = 999_999;

const capped = (text: string) => (Number(text) > MOST_DIAMONDS ? String(MOST_DIAMONDS) : text);

/**
 * The text that the field shows after typing. Caps twice, since a pasted "1,000,000" is a number only after filtering.
 */
export const cleanAmount = (typed: string) =>
  typed === '0' ? '1' : capped(checkDecimalInput(capped(typed), 0));
