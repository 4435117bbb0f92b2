import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page, PageQuery } from '#/core/api/paging';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { Outcome } from '#/core/request/outcome';

export interface LedgerSource<Row> {
  getList(page: PageQuery, filter: LedgerFilter): Promise<Outcome<Page<Row>>>;
  /** How the list returns to its top after a first page. Without it, it stays where it is. */
  toTop?: { delayMs: number; animated: boolean };
}

export type LedgerLine<Row> = Row & { isShowMsg: boolean };

export function useLedger<Row>({ getList, toTop }: LedgerSource<Row>) {
  const [tab, setTab] = useState(LedgerFilter.All);
  // A press asks for its tab's rows at once, before the state has followed.
  const askedTab = useRef(tab);
  const [total, setTotal] = useState<number>();
  const listRef = useRef<FlashListRef<LedgerLine<Row>>>(null);
  const scrolling = useTimeout();

  const list = usePagedList<LedgerLine<Row>>({
    async load(PageIndex, { isFirst, isCurrent }) {
      const page = await getList({ PageIndex, PageSize: PAGE_SIZE }, askedTab.current);
      if (!page.ok || !isCurrent()) return null;
      setTotal(page.data?.TotalRecord);
      if (isFirst && toTop) {
        const { delayMs, animated } = toTop;
        scrolling.start(() => listRef.current?.scrollToOffset({ offset: 0, animated }), delayMs);
      }
      const rows = (page.data?.PageResult ?? []).map((row) => ({ ...row, isShowMsg: false }));
      // An empty page does not end a ledger; only a short one does.
      return { rows, ended: rows.length > 0 && rows.length < PAGE_SIZE };
    },
  });

  return {
    list,
    listRef,
    tab,
    /** The position of the row that closes the card. */
    lastIndex: (total ?? list.rows.length) - 1,

    chooseTab(pressed: LedgerFilter) {
      askedTab.current = pressed;
      setTab(pressed);
      list.refresh();
    },

    toggleRemark: (line: LedgerLine<Row>) =>
      list.setRows((rows) => rows.map((row) => (row === line ? { ...row, isShowMsg: !row.isShowMsg } : row))),
  };
}
