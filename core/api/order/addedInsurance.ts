import type { PayParameters } from '#/core/api/newpay/payOrder';
import { changeOrder, service } from '#/core/api/service';

interface BuyInsuranceRequest {
  OrderId: string;
  /** A `ConfigurationId`. */
  InsuranceId: string;
  UseRedPacket: false;
  ClientType: string;
  ReturnUrl: string;
}

/** Insurance that is added to an order later. */
export const addedInsuranceApi = service('order', {
  buy: changeOrder.postJson<BuyInsuranceRequest, { KeyValues?: PayParameters } | null>(
    '/Api/Order/UserCenter/BuyInsurance',
  ),
});
