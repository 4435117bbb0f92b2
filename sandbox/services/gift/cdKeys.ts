/*
 * Redeems gift codes for the signed-in user and pages through those already redeemed. When the
 * store's `redeem` returns nothing, the answer is true; other results pass through unchanged.
 */
import { cdKeysApi } from '#/core/api/gift/cdKeys';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';

export const cdKeys = serve(cdKeysApi, {
  redeem: signedIn(({ cdkey = '' }, { world, user }) => world.giftCodes.redeem(user, cdkey) ?? true),
  redeemed: signedIn((query, { world, user }) =>
    pageOf(world.giftCodes.redeemedBy(user), query, ({ name, code, at }) => ({
      CDKeyName: name,
      CDKeyCode: code,
      GetDate: at,
    })),
  ),
});
