import { useState } from 'react';
import { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page, PageQuery } from '#/core/api/paging';
import { useAppEvent } from '#/core/events/useAppEvent';
import { isPartPage } from '#/core/hooks/endRules';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { type ToTop, useRecordList } from '#/core/hooks/useRecordList';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';

export interface LedgerSource<Row> {
  getList(page: PageQuery, filter: LedgerFilter, options: CallOptions): Promise<Outcome<Page<Row>>>;
  toTop?: ToTop;
}

export type LedgerLine<Row> = Row & { isShowMsg: boolean };

export function useLedger<Row>({ getList, toTop }: LedgerSource<Row>) {
  const [total, setTotal] = useState<number>();

  const { list, scroller } = useRecordList<LedgerLine<Row>, LedgerFilter>({
    query: LedgerFilter.All,
    toTop,
    async load(PageIndex, { query: filter, options, isCurrent }) {
      const page = await getList({ PageIndex, PageSize: PAGE_SIZE }, filter, options);
      if (!page.ok) return page;
      if (isCurrent()) setTotal(page.data?.TotalRecord);
      const rows = (page.data?.PageResult ?? []).map((row) => ({ ...row, isShowMsg: false }));
      return { rows, ended: isPartPage(rows, PAGE_SIZE) };
    },
  });
  // A withdrawal can be answered after the user has come here to look for it.
  useAppEvent('BalanceWithdrawn', list.reload);

  return {
    list,
    listRef: scroller,
    /** The index of the list's last row, which ends the card. */
    lastIndex: (total ?? list.rows.length) - 1,

    toggleRemark: (line: LedgerLine<Row>) =>
      list.setRows((rows) => rows.map((row) => (row === line ? { ...row, isShowMsg: !row.isShowMsg } : row))),
  };
}
