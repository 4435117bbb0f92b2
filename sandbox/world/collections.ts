/*
 * Keeps a list of goods numbers per user id in memory, with seeds for two users. Changes replace a
 * user's list with a new array, so a list obtained earlier stays as it was.
 */
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import { GOODS } from '#/sandbox/world/goods/seeds';
import type { User, Users } from '#/sandbox/world/users';

/** Two and a half pages for the buyer, exactly one for the seller. */
function seeds(users: Users, goods: GoodsShelf): [string, string[]][] {
  const named = Object.values(GOODS);
  // The index counts goods left after the first filter, so this takes the 1st, 10th, 19th and so
  // on.
  const others = goods
    .onSale()
    .filter(({ number, units }) => !units && !named.includes(number))
    .filter((_goods, index) => index % 9 === 0)
    .map(({ number }) => number);
  const special = [GOODS.mobileAccount, GOODS.firstCharge, GOODS.withdrawn, GOODS.noPictures];
  return [
    [users.named('buyer').id, [...special, ...others].slice(0, 25)],
    [users.named('seller').id, others.slice(0, 10)],
  ];
}

/** The goods numbers that each user has collected. */
export function createCollections(users: Users, goods: GoodsShelf) {
  const byUser = new Map(seeds(users, goods));

  /** Newest first. */
  const of = (user: User) => byUser.get(user.id) ?? [];
  const without = (user: User, numbers: string[]) => of(user).filter((number) => !numbers.includes(number));

  return {
    of,
    // Numbers already in the list move to the front instead of appearing twice: adding B and C to
    // A, B gives B, C, A.
    add: (user: User, numbers: string[]) => void byUser.set(user.id, [...numbers, ...without(user, numbers)]),
    remove: (user: User, numbers: string[]) => void byUser.set(user.id, without(user, numbers)),
  };
}
