/*
 * Creates a top-up order for one account, which may cover several denominations, and answers like
 * the other calls that create a paid order.
 */
import type { FormValue } from '#/core/api/form/generalForm';
import type { CreateOrderResult, OrderOrigin } from '#/core/api/order/createOrder';
import { changeOrder, service } from '#/core/api/service';

export enum TopUpType {
  FirstCharge = '1',
  Renewal = '2',
  OnBehalf = '3',
}

/**
 * `Count` is a text here, while `CreateOrderRequest` takes a number.
 */
interface CreateTopUpRequest extends OrderOrigin {
  Account: string;
  Type: TopUpType;
  FormType: number;
  /** One entry for each denomination that is bought. */
  Goods: { ShopId: string; Count: string }[];
  FormValues: FormValue[];
  ContactFormValues: Partial<FormValue>[];
}

export const topUpOrderApi = service('order', {
  create: changeOrder.postJson<CreateTopUpRequest, CreateOrderResult>(
    '/Api/CreateOrder/CreateFirstChargeOrder',
  ),
});
