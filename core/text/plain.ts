import { isFilled } from '#/core/validation/emptiness';

/** At most the first `length` characters. */
export const subStr = (text: string | null | undefined, length: number) =>
  isFilled(text) ? text.slice(0, length) : '';

export const trim = (text: string | null | undefined) => text?.trim() ?? '';

/** Writes every UTF-16 unit as a "\u" escape. */
export const charToUnicode = (text: string) =>
  text.replace(/[\s\S]/g, (unit) => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`);
