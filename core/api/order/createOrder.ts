import type { FormValue } from '#/core/api/form/generalForm';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { changeOrder, service } from '#/core/api/service';

export enum OrderClientType {
  Ios = 1003,
  Other = 1004,
}

export enum CollType {
  None = 0,
  /** Customer service receives the goods for the buyer. */
  OnBehalf = 1,
}

/** The `InsuranceId` of an order without insurance. */
export const NO_INSURANCE = '不购买';

/** The buyer's account is frozen. The message is a JSON text with `ExpirationTime`. */
export const BUYING_FROZEN = 10060;

/** What every kind of order carries. */
export interface OrderOrigin {
  IsPC: boolean;
  /** The chosen customer-service agent; "" leaves the choice to the platform. */
  ServiceQQId: string;
  ClientType: OrderClientType;
  /** Where the app goes after the payment. The service fills in "{OrderId}". */
  ReturnUrl: string;
}

/** The request carries the buyer's choices and no amount: the service prices the order itself. */
export interface CreateOrderRequest extends OrderOrigin {
  ShopId: string;
  Count: number;
  BuyPwd: string;
  FormType: number;
  InsuranceId: string;
  GoodsVersion: number;
  CollType: CollType;
  IsTransferAccount: boolean;
  RedPacketId: string;
  FormValues: FormValue[];
  /** One entry, which is an empty object when the contact form has no field. */
  ContactFormValues: Partial<FormValue>[];
  TransferFormValues: FormValue[];
  AddedServices: { Id: string; FormValues: FormValue[] }[];
}

export interface CreateBidRequest extends CreateOrderRequest {
  /** How many days the seller has to answer. */
  OverDay: number;
  NeedPrice: string;
}

export type CreateOrderResult = { PayParam?: { KeyValues?: PayParameters } } | null;

export const createOrderApi = service('order', {
  common: changeOrder.postJson<CreateOrderRequest, CreateOrderResult>('/Api/CreateOrder/CreateCommonOrder'),
  bid: changeOrder.postJson<CreateBidRequest, CreateOrderResult>('/Api/CreateOrder/CreateChangePriceOrder'),
});
