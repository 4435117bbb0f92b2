import type { CallOptions } from '#/core/request/FetchManager';
import type { Failure, Outcome } from '#/core/request/outcome';
import { isEmptyPlus } from '#/core/validation/emptiness';

export interface Page<Row> {
  rows: readonly Row[];
  /** The list's own end rule, applied to this answer. */
  ended: boolean;
  /** The service began again at its first page, whichever was asked for. */
  replaces?: boolean;
  /** Keeps the shown rows, even if this is a first page. */
  keepsRows?: boolean;
  /**
   * Answers that only add details to the rows. If one has failed, the rows are loaded again at the next chance
   * (`useAutoRetry`).
   */
  additions?: readonly Outcome<unknown>[];
}

export interface PageContext<Row, Query = undefined> {
  /** The query of the list. Further pages have the same query as the rows that they follow. */
  query: Query;
  /** This page will replace the rows, not extend them. */
  isFirst: boolean;
  /** Pass these to every `call`, as in `useLoad`. */
  options: CallOptions;
  /** The rows that this page follows; none for a first page. */
  rows: readonly Row[];
  /**
   * False once a newer load has replaced this one, whose result is then ignored. If a page takes several requests,
   * check this before each side effect.
   */
  isCurrent(): boolean;
}

/** After a failure the position stays, and the same page is loaded next time. */
export type PageAnswer<Loaded> = Promise<Loaded | Failure>;

export interface PagerSource<Row, Cursor, Query> {
  /** The first query, until `refresh` sets another. Only a list without any filter has none. */
  query?: NoInfer<Query>;
  first: Cursor;
  load(cursor: Cursor, context: PageContext<Row, Query>): PageAnswer<Page<Row> & { next: Cursor }>;
  /** If set, a row that a later page repeats is shown only once. */
  keyOf?(row: Row): string | number;
  /** Restores details that could not be loaded from the earlier version of the row. See `keeping`. */
  recall?(row: Row, former: Row): Row;
  /** If set, all rows are put in order whenever a page adds some. */
  sorted?(rows: readonly Row[]): readonly Row[];
  /** Called when a first page has arrived, to scroll to the top. Not after a reload, which keeps the position. */
  onAnew?(): void;
}

export function append<Row>(
  shown: readonly Row[],
  added: readonly Row[],
  keyOf?: (row: Row) => string | number,
) {
  const keys = new Set(keyOf && shown.map(keyOf));
  const fresh = keyOf ? added.filter((row) => !keys.has(keyOf(row))) : added;
  // Return the same array if nothing is new. For each new array, a list reports its end again, and would load empty
  // pages forever.
  return fresh.length === 0 ? shown : [...shown, ...fresh];
}

/**
 * For `recall`. If one of these fields is empty, it keeps its earlier value. All other fields are taken as the service
 * sent them, even if empty.
 */
export const keeping =
  <Row>(...additions: (keyof Row)[]) =>
  (row: Row, former: Row): Row => {
    const lost = additions.filter((name) => isEmptyPlus(row[name]));
    return { ...row, ...Object.fromEntries(lost.map((name) => [name, former[name]])) };
  };

/** Fills in missing details of these rows from the shown ones, as far as those have them. */
export function recalled<Row>(
  rows: readonly Row[],
  shown: readonly Row[],
  { keyOf, recall }: Pick<PagerSource<Row, never, never>, 'keyOf' | 'recall'>,
) {
  if (!keyOf || !recall) return rows;
  const known = new Map(shown.map((row) => [keyOf(row), row]));
  return rows.map((row) => {
    const former = known.get(keyOf(row));
    return former === undefined ? row : recall(row, former);
  });
}

/** The result of a load: the first page, or several pages from the first one on. */
export type LoadedPages<Row, Cursor> = Page<Row> & { next: Cursor; isExtended?: boolean };

/** The most pages that a reload loads, since each can take several requests. The rest load on further scrolling. */
const LONGEST_STRETCH = 10;

/** Loads the first page, and further ones until there are `length` rows. */
export async function loadUpTo<Row, Cursor, Query>(
  length: number | undefined,
  { first, load, keyOf }: PagerSource<Row, Cursor, Query>,
  asked: Pick<PageContext<Row, Query>, 'query' | 'options' | 'isCurrent'>,
): PageAnswer<LoadedPages<Row, Cursor>> {
  let all: LoadedPages<Row, Cursor> | Failure = await load(first, { ...asked, isFirst: true, rows: [] });
  for (let pages = 1; pages < LONGEST_STRETCH; pages++) {
    if (!('rows' in all) || all.ended || all.rows.length >= (length ?? 0) || !asked.isCurrent()) break;
    const { rows, additions = [] } = all;
    const page = await load(all.next, { ...asked, isFirst: false, rows });
    if (!('rows' in page) || page.replaces) return page;
    all = {
      ...page,
      rows: append(rows, page.rows, keyOf),
      isExtended: true,
      additions: [...additions, ...(page.additions ?? [])],
    };
    if (all.rows === rows) break;
  }
  return all;
}
