import type { VerifyWay } from '#/core/api/securityverify/configuration';
import { get, service } from '#/core/api/service';

export interface WithdrawInfo {
  /** The most that may be withdrawn now. */
  CanDrawMoney: number;
  /** The part of an amount that bears no fee. */
  FreeWithdraw: number;
}

/** The `Purpose` of the code that confirms a withdrawal. */
export const WITHDRAW_PURPOSE = '支付_交易平台_全部_资金管理提现';

interface WithdrawRequest {
  userBankCardId: string;
  money: string;
  /** A code, or the pay password. */
  verifyCode: string;
  verifyWay: VerifyWay;
}

export interface WithdrawSubmitResult {
  WithdrawMoney?: number;
  ServeFee?: number;
  /** The amount that arrives. */
  PracticalMoney?: number;
  /** When the money is expected to arrive. */
  AccountDate?: string;
  /** The receiving bank. */
  SystemCard?: string;
}

export const withdrawApi = service('newpay', {
  info: get<undefined, WithdrawInfo>('/Api/Withdraw/UserCenter/GetInfo'),
  add: get<WithdrawRequest, WithdrawSubmitResult | null>('/Api/Withdraw/UserCenter/Add'),
});
