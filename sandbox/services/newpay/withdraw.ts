import { withdrawApi } from '#/core/api/newpay/withdraw';
import { serve, signedIn } from '#/sandbox/gateway/handlers';

const FREE_QUOTA = 100;

export const withdraw = serve(withdrawApi, {
  info: signedIn((_, { world, user }) => ({
    CanDrawMoney: world.funds.of(user.id).balance,
    FreeWithdraw: FREE_QUOTA,
  })),
});
