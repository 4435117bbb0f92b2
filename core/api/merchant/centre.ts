import type { MerchantType, OpenStatus } from '#/core/api/merchant/merchantInfo';
import type { PayParameters } from '#/core/api/newpay/payOrder';
import { get, postJson, service } from '#/core/api/service';

interface DepositPayment {
  MerchantType: MerchantType;
  isWap: false;
  /** In yuan, as typed. */
  Deposit: string;
  ReturnUrl: string;
}

/** What a merchant does in the centre. */
export const merchantCentreApi = service('merchant', {
  switchOpenStatus: get<{ MerchantType: MerchantType; OpenStatus: OpenStatus.Open | OpenStatus.Resting }>(
    '/Api/Certificate/UserCenter/SwitchOpenStatus',
  ),
  appendDeposit: get<DepositPayment, { PayParaInfo?: PayParameters } | null>(
    '/Api/Certificate/UserCenter/AppendDeposit',
  ),
  /** Returns whether the greeting has been saved. */
  editGreetings: postJson<{ MerchantGreetings: string }, boolean | null>(
    '/Api/Certificate/UserCenter/EditGreetings',
  ),
});
