import { capped } from '#/core/publish/priceRules';

/** What the display shows before anything is typed. */
export const NO_AMOUNT = '0';

export function typeDigit(amount: string, digit: string) {
  const typed = amount === NO_AMOUNT ? digit : amount + digit;
  return capped(typed.replace(/(\.\d\d)\d/, '$1'));
}

export const typePoint = (amount: string) => (amount.includes('.') ? amount : `${amount}.`);

export const deleteLast = (amount: string) =>
  Number(amount) === 0 ? amount : amount.slice(0, -1) || NO_AMOUNT;
