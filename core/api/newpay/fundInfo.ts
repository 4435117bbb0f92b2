import type { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/** In yuan. */
export interface WalletBase {
  TotalMoney?: number;
  /** The available balance. */
  CanUseMoney?: number;
  Diamond?: number;
  FreezeMoney?: number;
}

export enum FundClass {
  Balance = 1,
  Diamonds = 2,
}

/** One change of the balance or of the diamonds. */
export interface FundLedgerRow {
  /** Without a sign. */
  ChangeMoney?: number;
  LastMoney?: number;
  CurrentMoney?: number;
  Type?: string;
  /** "成功", "处理中" and the like. */
  State?: string;
  CreateDate?: string;
  Remark?: string;
}

export interface FrozenMoneyRow {
  Price?: number;
  LType?: string;
  CreateDate?: string;
  Remark?: string;
}

export const fundInfoApi = service('newpay', {
  base: get<undefined, WalletBase>('/Api/FundInfo/UserCenter/GetBase'),
  ledger: get<PageQuery & { Classify: FundClass; InOut: LedgerFilter; Type: 0 }, Page<FundLedgerRow>>(
    '/Api/FundInfo/UserCenter/List',
  ),
  frozen: get<PageQuery, Page<FrozenMoneyRow>>('/api/FundInfo/UserCenter/ListMoneyLock'),
});
