export interface PageQuery {
  /** From 1. */
  PageIndex: number;
  PageSize: number;
}

export interface Page<Row> {
  PageResult?: Row[];
  TotalRecord?: number;
  /** The page that was answered. */
  PageIndex?: number;
}
