/**
 * The logged-in user, or a visitor, to whom data and running work belong. After a logout, the data and work are kept,
 * since the same user may come back. If another user logs in, they are dropped. What a visitor has begun belongs to the
 * user they log in as.
 */
interface Owner {
  state: 'here' | 'loggedOut' | 'gone';
  cleanups: Set<() => void>;
}

const newOwner = (): Owner => ({ state: 'here', cleanups: new Set() });

let present = newOwner();
/** Users who have logged out, while nobody else has logged in since. */
let loggedOutOwners: Owner[] = [];

/** Call at logout. */
export function handleLogout() {
  loggedOutOwners.push(present);
  for (const owner of loggedOutOwners) owner.state = 'loggedOut';
  present = newOwner();
}

/** Call at login, after `dropLastUser` if the user is another one. */
export function handleLogin() {
  for (const owner of loggedOutOwners) owner.state = 'here';
}

/** Call when another user logs in. Drops late answers at once, and the rest once `clearStorage` has run. */
export async function dropLastUser(clearStorage: () => Promise<void>) {
  const leaving = loggedOutOwners;
  loggedOutOwners = [];
  for (const owner of leaving) owner.state = 'gone';
  await clearStorage();
  for (const { cleanups } of leaving) for (const cleanup of [...cleanups]) cleanup();
}

/** The last user who was logged in, even after their logout, as their answers can still arrive. */
export const lastUser = () => loggedOutOwners.at(-1) ?? present;

/** Runs `cleanup` when another user logs in. Returns the function that unsubscribes. */
export function onUserReplaced(cleanup: () => void, { cleanups } = present) {
  cleanups.add(cleanup);
  return () => void cleanups.delete(cleanup);
}

/** Returns a test of whether the present user is still here: neither logged out nor replaced by another. */
export function markUser() {
  const owner = present;
  return () => owner.state === 'here';
}

/**
 * Passes on an answer for the present owner. Never settles once another user has logged in, so that nothing continues
 * in the new user's name.
 */
export function forCurrentUser<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const owner = present;
  return answer.then((given) => (owner.state === 'gone' ? new Promise<never>(() => {}) : given));
}
