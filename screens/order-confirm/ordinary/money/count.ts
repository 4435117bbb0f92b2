import { checkNumberInput } from '#/core/money/input';

/** The text that the count field shows after typing. */
export function typedCount(text: string, stock: number) {
  if (text === '0') return '1';
  return checkNumberInput(Number(text) > stock ? stock : text);
}

/** The count once editing is over: within the stock, and at least one. */
export const settledCount = (text: string, stock: number) =>
  String(Math.max(Math.min(Number(text), stock), 1));
