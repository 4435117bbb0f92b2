/*
 * Reads the user's point balance and, page by page, the ledger of its changes.
 */
import type { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export interface PointLedgerRow {
  /** Below 0 when points were used. */
  Point?: number;
  /** What was left afterwards. */
  TotalPoint?: number;
  Remark?: string;
  CreateTime?: string;
}

/**
 * `balance` works with or without an order. Its answer can be null or lack `Point`, so check both
 * before calculating.
 */
export const pointsApi = service('point', {
  balance: get<{ OrderId: string } | undefined, { Point?: number } | null>('/Api/Point/UserCenter/GetPoint'),
  ledger: get<PageQuery & { PointType: LedgerFilter }, Page<PointLedgerRow>>(
    '/Api/Point/UserCenter/ListPointRecord',
  ),
});
