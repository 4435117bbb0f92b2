/*
 * Tells whether the user may buy, and gives the reason and end of a buying freeze.
 */
import { buyPermissionApi } from '#/core/api/order/buyPermission';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const buyPermission = serve(buyPermissionApi, {
  canBuy: signedIn((_, { user }) => {
    const freeze = user.frozen.buying;
    return { CanBuyShop: !freeze, Remark: freeze?.reason, ExpirationTime: freeze?.until };
  }),
});
