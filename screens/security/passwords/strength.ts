const SHORTEST = 6;
const CLASSES = [/[A-Za-z]/, /[0-9]/, /[^A-Za-z0-9]/];

/** How many kinds of characters a password holds: letters, digits and others. A short one counts for nothing. */
export const strengthOf = (password = '') =>
  password.length < SHORTEST ? 0 : CLASSES.filter((each) => each.test(password)).length;
