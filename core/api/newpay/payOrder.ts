import { postJson, service } from '#/core/api/service';

/** The service that asks for a payment builds these. The app passes them on, and never reads or changes them. */
export type PayParameters = Readonly<Record<string, unknown>>;

export const payOrderApi = service('newpay', {
  /** Returns the pay order's id, with which the cashier opens. */
  create: postJson<PayParameters, { OrderId: string }>('/Api/Pay/CreatePayOrder'),
});
