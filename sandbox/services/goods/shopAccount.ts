import { shopAccountApi } from '#/core/api/goods/shopAccount';
import { serve, signedIn } from '#/sandbox/gateway/handlers';
import { remark } from '#/sandbox/gateway/refusal';
import { LOCKED_ACCOUNT } from '#/sandbox/world/publishing/gameAccounts';

export const shopAccount = serve(shopAccountApi, {
  same: signedIn(({ AccountNo, GameId, OldShopNumber }, { world }) =>
    AccountNo === LOCKED_ACCOUNT
      ? remark('该账号已被游戏官方封停，无法发布', { IsAccountCheck: false, IsExistsSuccess: false })
      : {
          IsAccountCheck: true,
          IsExistsSuccess: world.publications.holdsAccount(AccountNo, GameId, OldShopNumber),
        },
  ),
  password: signedIn(({ shopNum }, { world, user }) => world.publications.passwordOf(user, shopNum)),
});
