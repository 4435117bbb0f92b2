import { withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

export const withdrawCards = serve(withdrawCardsApi, {
  list: signedIn((_, { world, user }) => world.withdrawCards.of(user)),
});
