import { isFilled } from '#/core/validation/emptiness';

/** Not empty, and within the two lengths. */
export const hasLength = (text: string, min: number, max: number) =>
  isFilled(text) && text.length >= min && text.length <= max;

export const validateRealName = (value: unknown) =>
  typeof value === 'string' && /^[\u2e80-\ufe4f\u{20000}-\u{3ffff}a-zA-Z· ]{2,30}$/u.test(value.trim());

/** A Chinese personal name, which may be written with the rarest characters. */
export const verifyName = (text: string) => /^[\u2e80-\ufe4f\u{20000}-\u{3ffff}·]{2,20}$/u.test(text);

export const verifyNickName = (text: string) => /^[\u4e00-\u9fa5a-zA-Z\d]{2,20}$/.test(text);

export const userNameValidate = (text: string) => hasLength(text, 2, 100);

export const validateUsername = (text: string) => isFilled(text) && /^\w{4,}$/.test(text);

/** Six digits. An empty code passes. */
export const vercode = (code: string | number) => /^(\d{6})?$/.test(String(code).trim());

export const reasonContentValidate = (text: string) => hasLength(text, 1, 500);

/** Digits only. The bounds are lengths, not values. */
export const isInteger = (text: string, minLength: number, maxLength: number) =>
  new RegExp(`^\\d{${minLength},${maxLength}}$`).test(text);

export const isNumerical = (text: string) => /^[+-]?\d+(\.\d+)?$/.test(text);

/** Only the scheme and the host are examined. An empty text passes. */
export const isURL = (text: string) => text === '' || /^https?:\/\/[\w-]+(\.[\w-]+)+/.test(text);

export const containsIllegalASCIIChars = (text: string) => /[^!-~]/.test(text);

export const isASCCII = (text: string) => /^[!-~]{1,10000}$/.test(text);

export const isContainSpace = (text: string) => /\s/.test(text);

export const isContainChines = (text: string) => /[\u4e00-\u9fa5]/.test(text);
