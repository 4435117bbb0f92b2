/** In yuan. */
const LEAST = 1;
const MOST = 999_999;

/** An amount as it is typed: digits, and after a point at most two more. */
export function cleanAmount(text: string) {
  const number = text
    .replace(/[^\d.]/g, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^\./, '0.');
  return number.match(/^\d+(\.\d{0,2})?/)?.[0] ?? '';
}

export const isPayable = (amount: string) => Number(amount) >= LEAST && Number(amount) <= MOST;
