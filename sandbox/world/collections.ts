import type { User } from '#/sandbox/world/users';

/** The goods numbers that each user has collected. */
export function createCollections() {
  const byUser = new Map<string, string[]>();

  /** Newest first. */
  const of = (user: User) => byUser.get(user.id) ?? [];
  const without = (user: User, numbers: string[]) => of(user).filter((number) => !numbers.includes(number));

  return {
    of,
    add: (user: User, numbers: string[]) => void byUser.set(user.id, [...numbers, ...without(user, numbers)]),
    remove: (user: User, numbers: string[]) => void byUser.set(user.id, without(user, numbers)),
  };
}
