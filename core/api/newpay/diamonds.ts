import { get, service } from '#/core/api/service';

export const diamondsApi = service('newpay', {
  /** Creates the pay order itself, and answers its id. */
  buy: get<{ Number: number; isWap: boolean; ReturnUrl: string }, string | null>(
    '/Api/BankInfo/UserCenter/GetPayParamInfoForDiamond',
  ),
});
