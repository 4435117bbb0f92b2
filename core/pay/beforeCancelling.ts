import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { showResult } from '#/core/pay/payOnce';
import { askAbout, hasResult } from '#/core/pay/standing';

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
