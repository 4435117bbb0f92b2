/** The counts that fields use. Any other leaves the fraction as typed. */
const LIMITED_DECIMALS = [1, 2, 4, 6, 9, 16];

/** Cleans the whole text of an amount or price field, on every change. */
export function checkDecimalInput(value: string | number, decimals: number | string) {
  const [typedWhole = '', ...rest] = String(value)
    .replace(/[^\d.]/g, '')
    .split('.');
  const whole = typedWhole.replace(/^0+/, '0');
  if (rest.length === 0) return whole;

  const count = Number.parseInt(String(decimals), 10);
  if (count === 0) return whole || '0';
  const fraction = rest.join('');
  return `${whole || '0'}.${LIMITED_DECIMALS.includes(count) ? fraction.slice(0, count) : fraction}`;
}

/** What a field for an amount in yuan keeps of a changed text: the leading number, with two decimals at most. */
export function cleanYuan(text: string) {
  const number = text
    .replace(/[^\d.]/g, '')
    .replace(/^0+(?=\d)/, '')
    .replace(/^\./, '0.');
  return number.match(/^\d+(\.\d{0,2})?/)?.[0] ?? '';
}

/** Digits only, without leading zeros. */
export const checkNumberInput = (value: unknown) => String(value).replace(/\D/g, '').replace(/^0+/, '');
