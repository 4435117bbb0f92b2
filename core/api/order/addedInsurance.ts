import type { PayParameters } from '#/core/api/newpay/payOrder';
import { postJson, service } from '#/core/api/service';

interface BuyInsuranceRequest {
  OrderId: string;
  /** A `ConfigurationId`. */
  InsuranceId: string;
  UseRedPacket: false;
  ClientType: string;
  ReturnUrl: string;
}

/** Insurance for an order that was bought without. */
export const addedInsuranceApi = service('order', {
  buy: postJson<BuyInsuranceRequest, { KeyValues?: PayParameters } | null>(
    '/Api/Order/UserCenter/BuyInsurance',
  ),
});
