/*
 * Lists the signed-in user's receiving roles in pages, and removes those named in a
 * comma-separated string of ids.
 */
import { receiveRolesApi } from '#/core/api/order/receiveRoles';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';

export const receiveRoles = serve(receiveRolesApi, {
  list: signedIn((query, { world, user }) => pageOf(world.receiveRoles.of(user), query, (role) => role)),

  remove: signedIn(({ Ids = '' }, { world, user }) => {
    world.receiveRoles.remove(user, Ids.split(','));
    return true;
  }),
});
