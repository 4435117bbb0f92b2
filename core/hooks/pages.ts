import type { CallOptions } from '#/core/request/FetchManager';
import type { Failure, Outcome } from '#/core/request/outcome';
import { isEmptyPlus } from '#/core/validation/emptiness';

export interface Page<Row> {
  rows: readonly Row[];
  /** The list's own end rule, applied to this answer. */
  ended: boolean;
  /** The service began again at its first page, whichever was asked for. */
  replaces?: boolean;
  /** Even as a first page, it leaves the shown rows standing. */
  keepsRows?: boolean;
  /** The answers that only add to the rows. While one has failed to come, the rows are loaded again at the next chance. */
  additions?: readonly Outcome<unknown>[];
}

export interface PageContext<Row, Query = undefined> {
  /** What is asked for. Further pages have that of the rows which they follow. */
  query: Query;
  /** This page will replace the rows, not extend them. */
  isFirst: boolean;
  /** For all of its calls, as in `useLoad`. */
  options: CallOptions;
  /** The rows that this page follows; none for a first page. */
  rows: readonly Row[];
  /** False once overtaken: whatever the page then gives is ignored. One of several requests asks it before each side effect. */
  isCurrent(): boolean;
}

/** A failure fails the page: nothing moves, and the same page is asked next time. */
export type PageAnswer<Loaded> = Promise<Loaded | Failure>;

export interface PagerSource<Row, Cursor, Query> {
  /** What is asked for until `refresh` says otherwise. Only a list that offers no choice has none. */
  query?: NoInfer<Query>;
  first: Cursor;
  load(cursor: Cursor, context: PageContext<Row, Query>): PageAnswer<Page<Row> & { next: Cursor }>;
  /** With it, a row that a later page repeats is shown once. */
  keyOf?(row: Row): string | number;
  /** Gives a row that has come without what only adds to it what the one in its place had. See `keeping`. */
  recall?(row: Row, former: Row): Row;
  /** With it, all rows are put in order whenever a page adds some. */
  sorted?(rows: readonly Row[]): readonly Row[];
  /** Runs as the first page of a list that begins anew arrives: its reader is to see the top. */
  onAnew?(): void;
}

export function append<Row>(
  shown: readonly Row[],
  added: readonly Row[],
  keyOf?: (row: Row) => string | number,
) {
  const keys = new Set(keyOf && shown.map(keyOf));
  const fresh = keyOf ? added.filter((row) => !keys.has(keyOf(row))) : added;
  // A list reports its end anew for each new array, so an empty page would be followed by the next, for ever.
  return fresh.length === 0 ? shown : [...shown, ...fresh];
}

/** For `recall`: keeps these fields of a row. Its others are the service's own, and what it no longer says has gone. */
export const keeping =
  <Row>(...additions: (keyof Row)[]) =>
  (row: Row, former: Row): Row => {
    const lost = additions.filter((name) => isEmptyPlus(row[name]));
    return { ...row, ...Object.fromEntries(lost.map((name) => [name, former[name]])) };
  };

/** The rows of an incomplete page, as far as those on show can complete them. */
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

/** The first page, or several in a row. */
export type Stretch<Row, Cursor> = Page<Row> & { next: Cursor; isExtended?: boolean };

/** Each page can take several requests. Whoever has read further finds the list ending there, and reads on. */
const LONGEST_STRETCH = 10;

/** The first page, and those after it until there are `length` rows. */
export async function loadUpTo<Row, Cursor, Query>(
  length: number | undefined,
  { first, load, keyOf }: PagerSource<Row, Cursor, Query>,
  asked: Pick<PageContext<Row, Query>, 'query' | 'options' | 'isCurrent'>,
): PageAnswer<Stretch<Row, Cursor>> {
  let all: Stretch<Row, Cursor> | Failure = await load(first, { ...asked, isFirst: true, rows: [] });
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
