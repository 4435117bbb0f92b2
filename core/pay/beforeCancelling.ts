import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { showResult } from '#/core/pay/payOnce';
import { askAbout, hasResult } from '#/core/pay/standing';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** For the question whether to cancel what a payer may be at work on. */
export const PAYER_WARNING = '已打开付款页面，可能正在支付。如果您已经付款，请不要取消。';

/**
 * A payer can have the money before the platform hears of it. So ask before you offer to cancel something unpaid, and again
 * before you do. What has been paid leads to its result instead.
 */
export async function askPayers(businessIds: readonly string[], isStillThere: IsStillThere) {
  const payment = await askAbout(businessIds);
  if (!payment) return 'unpaid';
  if (!hasResult(payment.standing))
    return payment.isWithPayer || payment.standing === 'silent' ? 'mayBePaid' : 'unpaid';
  if (isStillThere()) showResult(payment.payOrderId);
  return 'paid';
}

/** The same once the user has agreed. Unless they were warned, a payer was opened elsewhere while the question stood. */
export async function mayStillCancel(
  businessIds: readonly string[],
  isStillThere: IsStillThere,
  isWarned?: boolean,
) {
  const standing = await askPayers(businessIds, isStillThere);
  const isNews = standing === 'mayBePaid' && !isWarned;
  if (isNews) ToastUtil.showText(PAYER_WARNING);
  return standing !== 'paid' && !isNews;
}
