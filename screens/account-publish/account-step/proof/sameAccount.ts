import { ResultCode } from '#/core/api/envelope';
import { type AccountCheck, type AccountQuery, shopAccountApi } from '#/core/api/goods/shopAccount';
import { checkCanPublish } from '#/core/queries/gates';
import { requestTo, send } from '#/core/request/send';
import { forOwner } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Whether other goods have a game account too. Gives nothing when nobody could say or the account may not be sold. The
 * seller is told why, provided that the answer still matters.
 */
export async function standsInOtherGoods(query: AccountQuery, stillMatters: () => boolean) {
  const { outcome, message } = await forOwner(send<AccountCheck>(requestTo(shopAccountApi.same, query)));
  if (!stillMatters()) return undefined;
  if (outcome.ok) {
    if (outcome.data?.IsAccountCheck) return Boolean(outcome.data.IsExistsSuccess);
    ToastUtil.showText(message);
  } else if (outcome.kind === 'refusal') {
    ToastUtil.showText(outcome.message);
    // This request renews no child token. Any ordinary one does, so that the next press gets through.
    if (outcome.code === ResultCode.ChildTokenExpired) void checkCanPublish();
  }
  return undefined;
}
