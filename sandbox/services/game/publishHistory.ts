import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const publishHistory = serve(publishHistoryApi, {
  add: signedIn(({ GameLastId, GoodsTypeId, TransactionType }, { world, user }) => {
    world.sellers.of(user).publishChoices.unshift({ GameLastId, GoodsTypeId, TransactionType });
    return true;
  }),
});
