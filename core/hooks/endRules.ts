import type { Page as WirePage } from '#/core/api/paging';
import type { Page } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';

// Rules for the end of a list. Each tells whether a page is the last one. The services differ in what an empty page
// means, and in whether a total counts.

/** Only a partly filled page is the last. After an empty page, the list stays open and can grow. */
export const isPartPage = (rows: readonly unknown[], size: number) => rows.length > 0 && rows.length < size;

/** Any page that is not full is the last, an empty one too. */
export const isShortPage = (rows: readonly unknown[], size: number) => rows.length < size;

/** As many rows are loaded as the service counts. */
export const reachesTotal = (held: number, total = 0) => (total > 0 ? held >= total : held === 0);

/**
 * For lists of `PAGE_SIZE` rows a page. Such a list ends at a partly filled page or at its total. An empty page alone
 * does not end it.
 */
export function countedPage<Row>(page: WirePage<Row> | null, before: readonly Row[]): Page<Row> {
  const rows = page?.PageResult ?? [];
  return {
    rows,
    ended: isPartPage(rows, PAGE_SIZE) || reachesTotal(before.length + rows.length, page?.TotalRecord),
  };
}
