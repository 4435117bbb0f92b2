import { get, service } from '#/core/api/service';

export interface ReportEntry {
  Name?: string;
  CheckedValues?: string[] | null;
}

/** What customer service found on logging into an account. */
export interface VerificationReport {
  /** Findings in words. */
  ColumnList?: ReportEntry[] | null;
  /** Findings whose values are picture addresses. */
  ImageList?: ReportEntry[] | null;
}

export const auditReportApi = service('goods', {
  get: get<{ ShopNumber: string }, VerificationReport | null>('/Api/ShopAuditInfo/GetReportByShopNumber'),
});
