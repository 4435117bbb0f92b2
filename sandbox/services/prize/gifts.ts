/*
 * Lists the same gifts for every signed-in user, and counts one gift for the caller in a one-row
 * list.
 */
import { giftsApi } from '#/core/api/prize/gifts';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { GIFTS } from '#/sandbox/world/tips';

export const gifts = serve(giftsApi, {
  list: signedIn(() => GIFTS),
  inventory: signedIn(({ giftId = '' }, { world, user }) => [
    { InventoryCount: world.tips.countOf(user, giftId) },
  ]),
});
