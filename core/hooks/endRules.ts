import type { Page as WirePage } from '#/core/api/paging';
import type { Page } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';

// Whether a page is its list's last. The services' lists differ in what an empty page means and whether a total counts.

/** Only a page that is partly filled is the last. After an empty one the list stays open, and can grow. */
export const isPartPage = (rows: readonly unknown[], size: number) => rows.length > 0 && rows.length < size;

/** Any page that is not full is the last, an empty one too. */
export const isShortPage = (rows: readonly unknown[], size: number) => rows.length < size;

/** As many rows are held as the service counts. */
export const reachesTotal = (held: number, total = 0) => (total > 0 ? held >= total : held === 0);

/** One of `PAGE_SIZE` rows a page that ends on a partly filled one, or at its total: an empty page leaves it open. */
export function countedPage<Row>(page: WirePage<Row> | null, before: readonly Row[]): Page<Row> {
  const rows = page?.PageResult ?? [];
  return {
    rows,
    ended: isPartPage(rows, PAGE_SIZE) || reachesTotal(before.length + rows.length, page?.TotalRecord),
  };
}
