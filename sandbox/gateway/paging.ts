import { LedgerFilter } from '#/core/api/ledgerFilter';
import type { Page } from '#/core/api/paging';
import { toNumber } from '#/sandbox/gateway/params';

interface Asked {
  PageIndex?: string | number;
  PageSize?: string | number;
}

/** The page of `all` that a query asks for, each row in its wire form. */
export function pageOf<Held, Row>(all: readonly Held[], asked: Asked, toRow: (held: Held) => Row): Page<Row> {
  const PageIndex = Math.max(1, toNumber(asked.PageIndex, 1));
  const size = toNumber(asked.PageSize, 20);
  const rows = all.slice((PageIndex - 1) * size, PageIndex * size);
  return { PageResult: rows.map((held) => toRow(held)), TotalRecord: all.length, PageIndex };
}

/** `pageOf` for a ledger, which `filter` can limit to income or expenses. */
export function ledgerPage<Entry extends { amount: number }, Row>(
  entries: readonly Entry[],
  filter: string | undefined,
  asked: Asked,
  toRow: (entry: Entry) => Row,
) {
  const kept = entries.filter(({ amount }) => {
    const side = amount < 0 ? LedgerFilter.Out : LedgerFilter.In;
    return [LedgerFilter.All, side].includes(toNumber(filter, LedgerFilter.All));
  });
  return pageOf(kept, asked, toRow);
}
