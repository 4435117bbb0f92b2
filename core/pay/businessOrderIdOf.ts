import type { PayResultState } from '#/core/api/newpay/payResult';

/** The order that a pay order pays for; "" when the service does not tell. */
export const businessOrderIdOf = (result: PayResultState | null) =>
  result?.BizOrderId || result?.OrderId || '';
