/**
 * Whose things are whose. What begins belongs to the present owner: a user, and the visitor they were before. The end of
 * a session makes room for a new owner, but the former one may come back. Only the next login tells, and if another user
 * has come, all that belonged to the former one goes.
 */
interface Owner {
  state: 'here' | 'loggedOut' | 'gone';
  farewells: Set<() => void>;
}

const newOwner = (): Owner => ({ state: 'here', farewells: new Set() });

let present = newOwner();
/** They have logged out, and nobody else has logged in since. */
let expectedBack: Owner[] = [];

/** The session has ended. */
export function awaitOwner() {
  expectedBack.push(present);
  for (const owner of expectedBack) owner.state = 'loggedOut';
  present = newOwner();
}

/** A session begins. Whoever has not been dismissed by now is back. */
export function welcomeOwner() {
  for (const owner of expectedBack) owner.state = 'here';
}

/** Another user has logged in. No late answer arrives from now on; the rest goes once `clearStorage` has run. */
export async function dismissOwner(clearStorage: () => Promise<void>) {
  const leaving = expectedBack;
  expectedBack = [];
  for (const owner of leaving) owner.state = 'gone';
  await clearStorage();
  for (const { farewells } of leaving) for (const farewell of [...farewells]) farewell();
}

/** Whoever was logged in last, also once their session has ended: an answer can still come for them. */
export const lastUser = () => expectedBack.at(-1) ?? present;

/** Runs `farewell` should an owner give way to another user. Returns the function that forgets it. */
export function onOwnerGone(farewell: () => void, { farewells } = present) {
  farewells.add(farewell);
  return () => void farewells.delete(farewell);
}

/** Gives the test of whether the present owner is still here, and not logged out. */
export function markOwner() {
  const owner = present;
  return () => owner.state === 'here';
}

/**
 * An answer for the present owner. Once they have given way to another user it never comes, so that nothing which waits
 * for it goes on in the other's name.
 */
export function forOwner<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const owner = present;
  return answer.then((given) => (owner.state === 'gone' ? new Promise<never>(() => {}) : given));
}
