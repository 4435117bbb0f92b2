export interface PageQuery {
  /** From 1. */
  PageIndex: number;
  PageSize: number;
}

export interface Page<Row> {
  PageResult?: Row[];
  TotalRecord?: number;
  /** The number of the page that was returned. */
  PageIndex?: number;
}
