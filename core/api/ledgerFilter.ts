/** Which changes a ledger lists. The services for funds, points and growth use the same codes. */
export enum LedgerFilter {
  All = 0,
  In = 1,
  Out = 2,
}
