/*
 * Opens a pay order from the given parameters for the signed-in user, and answers with its id or
 * the refusal.
 */
import { payOrderApi } from '#/core/api/newpay/payOrder';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';

export const payOrder = serve(payOrderApi, {
  create: signedIn((parameters, { world, user }) => {
    const opened = world.payments.open(parameters, user.id);
    return opened instanceof Refusal ? opened : { OrderId: opened.id };
  }),
});
