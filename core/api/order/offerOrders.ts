import type { FormValue } from '#/core/api/form/generalForm';
import type { CreateOrderResult, OrderOrigin } from '#/core/api/order/createOrder';
import { changeOrder, service } from '#/core/api/service';

export enum MallBuyType {
  ByCount = 1,
  ByAmount = 2,
}

interface CreateMallRequest extends OrderOrigin {
  GoodsNo: string;
  /** Units when buying by count, yuan when buying by amount. */
  Count: number;
  BuyType: MallBuyType;
  InsuranceId: string;
  FormValues: FormValue[];
  ContactFormValues: Partial<FormValue>[];
}

export interface CreateReceiveRequest extends Omit<OrderOrigin, 'ServiceQQId'> {
  GoodsNo: string;
  /** Units. */
  Count: number;
  /** The role that the goods are shipped from. */
  RoleName: string;
  TradeType: string;
  TradePlace: string;
  FormValues: FormValue[];
  ContactFormValues: Partial<FormValue>[];
}

/** Orders for a merchant's permanent offer. */
export const offerOrdersApi = service('order', {
  buy: changeOrder.postJson<CreateMallRequest, CreateOrderResult>('/Api/CreateOrder/CreateMallOrder'),
  /** The user sells, and so pays nothing. */
  ship: changeOrder.postJson<CreateReceiveRequest, { OrderId?: string } | null>(
    '/Api/CreateOrder/CreateReceiveOrder',
  ),
});
