import { get, service } from '#/core/api/service';

export interface WithdrawInfo {
  /** The most that may be withdrawn now. */
  CanDrawMoney: number;
  /** The part of an amount that bears no fee. */
  FreeWithdraw: number;
}

export const withdrawApi = service('newpay', {
  info: get<undefined, WithdrawInfo>('/Api/Withdraw/UserCenter/GetInfo'),
});
