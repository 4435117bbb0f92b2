import { digitsOf } from '#/core/text/digits';
import { isFilled } from '#/core/validation/emptiness';
import { hasLength } from '#/core/validation/texts';

/** "1" and ten digits. */
export const isRightPhone = (text: string) => /^1\d{10}$/.test(text);

/** The phone number in a text, however it is written. `undefined` if the text holds anything else. */
export function phoneIn(text: string) {
  const number = digitsOf('phone', text);
  return /^[\d\s()+-]+$/.test(text) && isRightPhone(number) ? number : undefined;
}

/** A mainland mobile number. */
export const isTelNumber = (text: string) => /^1[3-9]\d{9}$/.test(text);

/** A mobile or landline number, loosely. */
export const mobilePhoneValidate = (text: string) => hasLength(text, 11, 20) && /^[01]/.test(text);

/** An empty text passes. */
export const isEmailAddress = (text: string) =>
  text === '' || /^[\w.-]+@[a-z\d-]+(\.[a-z\d-]+)*\.[a-z\d]{2,8}$/i.test(text);

const LOGIN_NAME_FORMS = [/^[\w-]+@[\w-]+(\.[\w-]{2,3}){1,2}$/, /^[a-z]\w{0,999}$/i, /^1\d{10}$/];

/** What a user can log in with: an e-mail address, a user name or a mobile number. */
export const nikeNameEmailValidate = (text: string) =>
  isFilled(text) && text.length >= 4 && LOGIN_NAME_FORMS.some((form) => form.test(text.trim()));

export const QQValidate = (text: string) => hasLength(text, 5, 15);

/** An empty text passes. */
export const isBankCardNumber = (text: string) => /^(\d{15,19})?$/.test(text);

/** "138****5678". Anything but eleven digits comes back unchanged. */
export function maskPhone<Value>(value: Value): Value | string {
  return typeof value === 'string' ? value.replace(/^(\d{3})\d{4}(\d{4})$/, '$1****$2') : value;
}
