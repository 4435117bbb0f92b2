const SHORTEST = 6;
const CLASSES = [/[A-Za-z]/, /[0-9]/, /[^A-Za-z0-9]/];

/** Counts the kinds of characters in a password: letters, digits and others. Returns 0 for a short password. */
export const strengthOf = (password = '') =>
  password.length < SHORTEST ? 0 : CLASSES.filter((each) => each.test(password)).length;
