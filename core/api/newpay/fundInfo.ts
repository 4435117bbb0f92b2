import { get, service } from '#/core/api/service';

/** In yuan. */
export interface WalletBase {
  TotalMoney?: number;
  /** The available balance. */
  CanUseMoney?: number;
  Diamond?: number;
  FreezeMoney?: number;
}

export const fundInfoApi = service('newpay', {
  base: get<undefined, WalletBase>('/Api/FundInfo/UserCenter/GetBase'),
});
