/**
 * Finds forbidden phrases anywhere in a text, as plain substrings.
 */
const SENSITIVE_WORDS = ['外挂', '私下交易', '加微信'];

export const holdsSensitiveWord = (text: string) => SENSITIVE_WORDS.some((word) => text.includes(word));
