import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { sum } from '#/sandbox/world/money';

export const fundInfo = serve(fundInfoApi, {
  base: signedIn((_, { world: { funds }, user }) => {
    const { balance, diamonds } = funds.of(user.id);
    const frozen = funds.frozenTotal(user.id);
    return {
      TotalMoney: sum(balance, diamonds, frozen),
      CanUseMoney: balance,
      Diamond: diamonds,
      FreezeMoney: frozen,
    };
  }),
});
