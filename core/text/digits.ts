/** A number that is only digits: any other, such as a code or a bank card, or that of a phone. */
export type DigitsOf = 'number' | 'phone';

/**
 * What counts of such a number. A pasted one brings blanks and dashes along, and a phone's the country's code, with which
 * no number here begins.
 */
export function digitsOf(kind: DigitsOf, text: string) {
  const digits = text.replace(/\D/g, '');
  return kind === 'phone' ? digits.replace(/^(00)?86(?=\d)/, '') : digits;
}
