import { get, service } from '#/core/api/service';

export const diamondsApi = service('newpay', {
  /** This request itself creates the pay order, and returns its id. */
  buy: get<{ Number: number; isWap: boolean; ReturnUrl: string }, string | null>(
    '/Api/BankInfo/UserCenter/GetPayParamInfoForDiamond',
  ),
});
