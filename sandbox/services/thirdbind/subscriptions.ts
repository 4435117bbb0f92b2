/*
 * Lists the signed-in user's subscriptions and changes them, reporting whether a change has to be
 * paid for.
 */
import { subscriptionsApi } from '#/core/api/thirdbind/subscriptions';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { Refusal } from '#/sandbox/gateway/refusal';

export const subscriptions = serve(subscriptionsApi, {
  list: signedIn((_, { world, user }) => world.subscriptions.listFor(user)),

  change: signedIn((change, { world, user }) => {
    const PayParaInfo = world.subscriptions.change(user, change);
    // A refusal must leave here, since the next line takes anything but undefined as payment
    // details.
    if (PayParaInfo instanceof Refusal) return PayParaInfo;
    return { IsNeedPay: PayParaInfo !== undefined, PayParaInfo };
  }),
});
