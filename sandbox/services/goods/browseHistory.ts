/*
 * Returns the signed-in user's browse history, which the goods list query records.
 */
import { browseHistoryApi } from '#/core/api/goods/browseHistory';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const browseHistory = serve(browseHistoryApi, {
  forHome: signedIn((_params, { world, user }) => world.browseHistories.of(user)),
});
