/**
 * Text lengths that the login and recovery forms check against.
 */
export const PHONE_LENGTH = 11;
export const CODE_LENGTH = 6;
export const MIN_ACCOUNT_LENGTH = 4;
export const MIN_PASSWORD_LENGTH = 6;
export const MAX_PASSWORD_LENGTH = 20;
