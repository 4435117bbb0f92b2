import { ResultCode } from '#/core/api/envelope';
import { type AccountCheck, type AccountQuery, shopAccountApi } from '#/core/api/goods/shopAccount';
import { checkCanPublish } from '#/core/queries/gates';
import { requestTo, send } from '#/core/request/send';
import { forCurrentUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Whether other goods already have this game account. `undefined` if unknown, or if the account may not be sold. The
 * seller is then told why, unless `stillMatters` returns false.
 */
export async function isInOtherGoods(query: AccountQuery, stillMatters: () => boolean) {
  const { outcome, message } = await forCurrentUser(
    send<AccountCheck>(requestTo(shopAccountApi.same, query)),
  );
  if (!stillMatters()) return undefined;
  if (outcome.ok) {
    if (outcome.data?.IsAccountCheck) return Boolean(outcome.data.IsExistsSuccess);
    ToastUtil.showText(message);
  } else if (outcome.kind === 'refusal') {
    ToastUtil.showText(outcome.message);
    // `send` does not renew an expired child token. Any `call` does, so make one: the next press will work.
    if (outcome.code === ResultCode.ChildTokenExpired) void checkCanPublish();
  }
  return undefined;
}
