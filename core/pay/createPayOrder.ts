import { type PayParameters, payOrderApi } from '#/core/api/newpay/payOrder';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { currentRouteName } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { toastFailure } from '#/core/request/failures';
import { type Outcome, turnedDown } from '#/core/request/outcome';

export interface HandOffOptions {
  isFinish?: boolean;
  isDismiss?: boolean;
  /** No cashier opens for a user who has gone on, though the pay order exists by then. */
  isStillThere?(): boolean;
}

/** Posts a service's pay parameters unchanged, and gives the id of the pay order. A failure has been shown. */
export async function makePayOrder(parameters: PayParameters | null | undefined): Promise<Outcome<string>> {
  const created = await call(payOrderApi.create, parameters ?? {});
  if (!created.ok) return created;
  if (created.data?.OrderId) return { ok: true, data: created.data.OrderId };
  // Nobody can pay what has no id, so this is a no.
  const refusal = turnedDown('支付单创建失败，请重试');
  toastFailure(refusal);
  return refusal;
}

/**
 * Makes a pay order for something that is already submitted, and opens its cashier. Every call makes one, so await it
 * inside the screen's `useSubmitLock`, together with the call that gave the parameters. A form has `useBilling`.
 */
export async function createPayOrder(
  parameters: PayParameters | null | undefined,
  { isFinish = true, isDismiss = false, isStillThere }: HandOffOptions = {},
) {
  const made = await makePayOrder(parameters);
  // Another press, on a page beside this one, may have been answered first.
  if (!made.ok || isStillThere?.() === false || currentRouteName() === 'CashDesk') return;
  NavigationHelper.goModalCashDesk(isFinish, made.data, '', isDismiss);
}
