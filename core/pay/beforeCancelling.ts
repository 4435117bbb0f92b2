import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { showResult } from '#/core/pay/payOnce';
import { askAbout, hasResult } from '#/core/pay/standing';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** For the question whether to cancel what a payer may be at work on. */
export const PAYER_WARNING = '已打开付款页面，可能正在支付。如果您已经付款，请不要取消。';

async function askPayers(businessIds: readonly string[], isStillThere: IsStillThere) {
  const payment = await askAbout(businessIds);
  if (!payment) return 'unpaid';
  if (!hasResult(payment.standing))
    return payment.isWithPayer || payment.standing === 'silent' ? 'mayBePaid' : 'unpaid';
  if (isStillThere()) showResult(payment.payOrderId);
  return 'paid';
}

/**
 * The way to cancel anything unpaid: `ask` the user, and do so only if this gives true. A payer can have the money before the
 * platform hears of it, and can be opened elsewhere while the question stands. What has been paid leads to its result.
 */
export async function mayCancel(
  businessIds: readonly string[],
  isStillThere: IsStillThere,
  ask: (mayBePaid: boolean) => Promise<unknown>,
) {
  const before = await askPayers(businessIds, isStillThere);
  if (before === 'paid' || !isStillThere()) return false;
  if (!(await ask(before === 'mayBePaid'))) return false;
  const now = await askPayers(businessIds, isStillThere);
  const isNews = now === 'mayBePaid' && before !== now;
  if (isNews) ToastUtil.showText(PAYER_WARNING);
  return now !== 'paid' && !isNews;
}
