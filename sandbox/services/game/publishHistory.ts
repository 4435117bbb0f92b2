/*
 * Keeps the signed-in user's recent choices of game, goods type and transaction type on their
 * seller record. `list` adds the game details at read time, so the stored choices hold nothing but
 * the ids.
 */
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { gameInfoOf } from '#/sandbox/world/catalogue/lookups';

export const publishHistory = serve(publishHistoryApi, {
  list: signedIn((_params, { world, user }) =>
    world.sellers.of(user).publishChoices.map((choice) => ({
      ...choice,
      GameInfoByName: gameInfoOf(choice.GameLastId, choice.GoodsTypeId),
    })),
  ),

  add: signedIn(({ GameLastId, GoodsTypeId, TransactionType }, { world, user }) => {
    const seller = world.sellers.of(user);
    const choice = { GameLastId, GoodsTypeId, TransactionType };
    // Compares by JSON text, which depends on key order, so choices must be stored with the keys
    // in the order used above.
    const others = seller.publishChoices.filter((each) => JSON.stringify(each) !== JSON.stringify(choice));
    // Repeating an old choice moves it to the front instead of listing it twice.
    seller.publishChoices = [choice, ...others];
    return true;
  }),

  clear: signedIn((_params, { world, user }) => {
    world.sellers.of(user).publishChoices = [];
    return true;
  }),
});
