/** Which changes a ledger lists. The services for funds, points and growth count alike. */
export enum LedgerFilter {
  All = 0,
  In = 1,
  Out = 2,
}
