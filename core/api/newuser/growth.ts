/*
 * Reads the user's growth ledger page by page, narrowed by a `LedgerFilter`.
 */
import type { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

/**
 * Each field is optional, so a row can come without its value, remainder or time.
 */
export interface GrowthLedgerRow {
  /** Below 0 for a deduction. */
  GrowthValue?: number;
  /** What was left afterwards. */
  DepositValue?: number;
  Remark?: string;
  RecordTime?: string;
}

export const growthApi = service('newuser', {
  ledger: get<PageQuery & { Type: LedgerFilter }, Page<GrowthLedgerRow>>('/Api/UserGrownth/UserCenter/List'),
});
