import { get, service } from '#/core/api/service';

/** The `State` of a paid pay order. */
export const PAID = '支付成功';

export interface PayResultState {
  State?: string;
  /** The order that the pay order pays for. */
  BizOrderId?: string;
  /** Stands in where there is no `BizOrderId`. */
  OrderId?: string;
}

export const payResultApi = service('newpay', {
  /** What the cashier polls. */
  state: get<{ OrderId: string }, PayResultState>('/Api/Pay/GetPayResult'),
  /** What the result page polls. It names the paid order in `OrderId`. */
  userState: get<{ OrderId: string }, PayResultState>('/Api/Pay/UserCenter/GetPayResult'),
  /** Makes the service ask the payment provider. */
  askProvider: get<{ velThirdOrderId: string }, PayResultState>('/Api/Pay/UserCenter/QueryThirdPayResult'),
  returnUrl: get<{ OrderId: string; IsWap: boolean }, string>('/Api/Pay/GetPayReturnUrl'),
});
