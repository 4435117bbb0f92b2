/*
 * Remembers which games each user searched for, starting some users off with a seeded history.
 */
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import type { User } from '#/sandbox/world/users';

const SEEDS: Record<string, CatalogueGame[]> = {
  buyer: [GAMES.mobileFlagship, GAMES.closed, GAMES.longName],
};

/** Each user's search history, newest first. */
export function createGameSearches() {
  const histories = new Map<User, CatalogueGame[]>();
  const of = (user: User) => histories.get(user) ?? SEEDS[user.handle] ?? [];

  return {
    of,
    add(user: User, game: CatalogueGame) {
      // Searching for a game again moves it to the front instead of listing it twice.
      histories.set(user, [game, ...of(user).filter((earlier) => earlier !== game)]);
    },
    clear(user: User) {
      // Stores an empty list, since deleting the entry would bring the seed back.
      histories.set(user, []);
    },
  };
}
