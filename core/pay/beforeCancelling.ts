import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { askPaymentsFor, hasResult } from '#/core/pay/paymentState';
import { showResult } from '#/core/pay/payOnce';
import { ToastUtil } from '#/core/toast/ToastUtil';

/**
 * Warns that a payment provider may have the money. Shown in the question whether to cancel, or after it if a provider
 * was opened meanwhile.
 */
export const PROVIDER_WARNING = '已打开付款页面，可能正在支付。如果您已经付款，请不要取消。';

async function askProviders(businessIds: readonly string[], isStillThere: IsStillThere) {
  const payment = await askPaymentsFor(businessIds);
  if (!payment) return 'unpaid';
  if (!hasResult(payment.state))
    return payment.mayBePaid || payment.state === 'unknown' ? 'mayBePaid' : 'unpaid';
  if (isStillThere()) showResult(payment.payOrderId);
  return 'paid';
}

/**
 * Call before you cancel anything unpaid, and cancel only if this returns true. `ask` asks the user. The providers are
 * checked before and after that. They can have the money before the platform knows, or be opened elsewhere while the
 * question is open. If the money has been paid, the result page opens instead.
 */
export async function mayCancel(
  businessIds: readonly string[],
  isStillThere: IsStillThere,
  ask: (mayBePaid: boolean) => Promise<unknown>,
) {
  const before = await askProviders(businessIds, isStillThere);
  if (before === 'paid' || !isStillThere()) return false;
  if (!(await ask(before === 'mayBePaid'))) return false;
  const now = await askProviders(businessIds, isStillThere);
  const isNews = now === 'mayBePaid' && before !== now;
  if (isNews) ToastUtil.showText(PROVIDER_WARNING);
  return now !== 'paid' && !isNews;
}
