/*
 * Keeps the games a signed-in user has searched for, stored per user in `world.gameSearches`.
 */
import { gameHistoryApi } from '#/core/api/game/gameHistory';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { gameOf, toGameListRow } from '#/sandbox/world/catalogue/lookups';

export const gameHistory = serve(gameHistoryApi, {
  list: signedIn((_params, { world, user }) => world.gameSearches.of(user).map(toGameListRow)),

  add: signedIn(({ gameId }, { world, user }) => {
    // The id is resolved first, so the history holds known games and not raw ids.
    const game = gameOf(gameId);
    return game ? world.gameSearches.add(user, game) : refuse('游戏不存在');
  }),

  clear: signedIn((_params, { world, user }) => world.gameSearches.clear(user)),
});
