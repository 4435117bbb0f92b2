import Big from 'big.js';

/** An amount as the services send it, or as the user typed it. Any of them may be missing. */
export type Amount = number | string | null | undefined;

/** `undefined` if the value is no finite number. A blank text or null is 0, as in arithmetic. */
export function toDecimal(value: Amount): Big | undefined {
  const number = Number(value);
  if (!Number.isFinite(number)) return undefined;
  const text = String(value).trim();
  // A text keeps all its digits, even those that a double cannot hold.
  return new Big(/^-?\d+(\.\d+)?$/.test(text) ? text : number);
}

/** A missing or unreadable amount, such as a typed ".", counts as zero, so that none shows as "NaN". */
export const decimalOrZero = (value: Amount) => toDecimal(value) ?? new Big(0);

/** The digits after the point. A text's trailing zeros count; an exponent form is written out first. */
export function decimalCount(value: Amount) {
  const text = String(value).trim();
  const plain = /e/i.test(text) ? (toDecimal(value)?.toFixed() ?? '') : text;
  return plain.split('.')[1]?.length ?? 0;
}
