/*
 * Tells the signed-in user whether a pay password has been set.
 */
import { payInfoApi } from '#/core/api/newpay/payInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const payInfo = serve(payInfoApi, {
  hasPayPassword: signedIn((_, { user }) => ({ IsSet: user.payPassword !== '' })),
});
