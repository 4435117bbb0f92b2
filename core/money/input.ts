/** The decimal counts that are enforced. Any other leaves the fraction as typed. */
const LIMITED_DECIMALS = [1, 2, 4, 6, 9, 16];

/** Pasted numbers can hold commas between their thousands. */
const GROUPED = /(^|\D)[1-9]\d{0,2}(,\d{3})+(?!\d)/;

/**
 * Returns the changed text of an amount field, with a point as its decimal mark. Some keypads have only a comma, and
 * Chinese keyboards have their own full stop. Dropping these would turn "12,5" into 125.
 */
export function withPoint(text: string) {
  const marked = text.replace(/[。．]/g, '.').replace(/，/g, ',');
  return marked.includes('.') || GROUPED.test(marked) ? marked.replaceAll(',', '') : marked.replace(',', '.');
}

/** Cleans the whole text of an amount or price field, on every change. */
export function checkDecimalInput(value: string | number, decimals: number | string) {
  const [typedWhole = '', ...rest] = withPoint(String(value))
    .replace(/[^\d.]/g, '')
    .split('.');
  const whole = typedWhole.replace(/^0+/, '0');
  if (rest.length === 0) return whole;

  const count = Number.parseInt(String(decimals), 10);
  if (count === 0) return whole || '0';
  const fraction = rest.join('');
  return `${whole || '0'}.${LIMITED_DECIMALS.includes(count) ? fraction.slice(0, count) : fraction}`;
}

/** Cleans the changed text of a field for an amount in yuan. Keeps the leading number, with two decimals at most. */
export function cleanYuan(text: string) {
  const number = withPoint(text)
    .replace(/[^\d.]/g, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^\./, '0.');
  return number.match(/^\d+(\.\d{0,2})?/)?.[0] ?? '';
}

/** Digits only, without leading zeros. */
export const checkNumberInput = (value: unknown) => String(value).replace(/\D/g, '').replace(/^0+/, '');
