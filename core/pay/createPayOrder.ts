import { type PayParameters, payOrderApi } from '#/core/api/newpay/payOrder';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { currentRouteName } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

export interface HandOffOptions {
  /** The header title of the page that follows the payment. */
  title?: string;
  isFinish?: boolean;
  isDismiss?: boolean;
  /** Runs, and is awaited, once the pay order exists: to emit an event, or to let a dialog leave. */
  beforeOpen?(payOrderId: string): unknown;
  /** No cashier opens for a user who has gone on, though the pay order exists by then. */
  isStillThere?(): boolean;
}

/**
 * The one pay hand-off: posts a service's pay parameters unchanged, and opens the cashier of the pay order.
 * Resolves with whether it opened; a failure has been shown. Every call makes a pay order, so await it
 * inside the screen's `useSubmitLock`, together with the call that gave the parameters.
 */
export async function createPayOrder(
  parameters: PayParameters | null | undefined,
  { title = '', isFinish = true, isDismiss = false, beforeOpen, isStillThere }: HandOffOptions = {},
) {
  const created = await call(payOrderApi.create, parameters ?? {});
  if (!created.ok) return false;

  const orderId = created.data?.OrderId;
  if (!orderId) {
    ToastUtil.showText('支付单创建失败，请重试');
    return false;
  }
  await beforeOpen?.(orderId);
  // Another press, on a page beside this one, may have been answered first.
  if (isStillThere?.() === false || currentRouteName() === 'CashDesk') return false;
  NavigationHelper.goModalCashDesk(isFinish, orderId, title, isDismiss);
  return true;
}
