/** The kind of number in a field: a phone number, or any other number, such as a code or a bank card. */
export type DigitsOf = 'number' | 'phone';

/**
 * The digits to keep of a number in such a field. A pasted number can contain blanks and dashes. A pasted phone number
 * can also begin with the country code, which no number here begins with.
 */
export function digitsOf(kind: DigitsOf, text: string) {
  const digits = text.replace(/\D/g, '');
  return kind === 'phone' ? digits.replace(/^(00)?86(?=\d)/, '') : digits;
}
