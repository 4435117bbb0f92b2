import { postJson, service } from '#/core/api/service';

/** Built by the service that asks for a payment. The app passes it on and never reads or changes it. */
export type PayParameters = Readonly<Record<string, unknown>>;

export const payOrderApi = service('newpay', {
  /** Answers the pay order's id, with which the cashier opens. */
  create: postJson<PayParameters, { OrderId: string }>('/Api/Pay/CreatePayOrder'),
});
