import { type PayParameters, payOrderApi } from '#/core/api/newpay/payOrder';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { currentRouteName } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { createRefusal, type Outcome } from '#/core/request/outcome';

export interface HandOffOptions {
  isFinish?: boolean;
  isDismiss?: boolean;
  /** If it returns false, no cashier opens, though the pay order exists by then. */
  isStillThere?(): boolean;
}

/** Posts a service's pay parameters unchanged, and returns the new pay order's id. Any failure has been shown. */
export async function makePayOrder(parameters: PayParameters | null | undefined): Promise<Outcome<string>> {
  const created = await call(payOrderApi.create, parameters ?? {});
  if (!created.ok) return created;
  if (created.data?.OrderId) return { ok: true, data: created.data.OrderId };
  // A pay order without an id can't be paid, so this counts as a refusal.
  const refusal = createRefusal('支付单创建失败，请重试');
  toastFailure(refusal);
  return refusal;
}

/**
 * Makes a pay order for something that is already submitted, and opens its cashier. Every call makes a new pay order.
 * So await it inside the screen's `useSubmitLock`, together with the request for the parameters. In a form, use
 * `useBilling` instead.
 */
export async function createPayOrder(
  parameters: PayParameters | null | undefined,
  { isFinish = true, isDismiss = false, isStillThere }: HandOffOptions = {},
) {
  const made = await makePayOrder(parameters);
  // A press on another page may have opened the cashier already.
  if (!made.ok || isStillThere?.() === false || currentRouteName() === 'CashDesk') return;
  NavigationHelper.goModalCashDesk(isFinish, made.data, '', isDismiss);
}
