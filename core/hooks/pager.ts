import type { LoadStatus } from '#/core/hooks/useLoad';
import type { Failure } from '#/core/request/outcome';

/** The states of `CommonListViewFooter`. */
export enum FooterState {
  Idle = -1,
  Loading = 0,
  End = 1,
}

export interface Page<Row> {
  rows: readonly Row[];
  /** The list's own end rule, applied to this answer. */
  ended: boolean;
  /** The service began again at its first page, whichever was asked for. */
  replaces?: boolean;
  /** Even as a first page, it leaves the shown rows standing. */
  keepsRows?: boolean;
}

export interface PageContext<Row> {
  /** This page will replace the rows, not extend them. */
  isFirst: boolean;
  /** The rows that this page follows; none for a first page. */
  rows: readonly Row[];
  /** False once overtaken. A page made of several requests asks it before each side effect. */
  isCurrent(): boolean;
}

/** A failure or null fails the page: nothing moves, and the same page is asked next time. */
export type PageAnswer<Loaded> = Promise<Loaded | Failure | null>;

export interface PagerSource<Row, Cursor> {
  first: Cursor;
  load(cursor: Cursor, context: PageContext<Row>): PageAnswer<Page<Row> & { next: Cursor }>;
  /** With it, a row that a later page repeats is shown once. */
  keyOf?(row: Row): string | number;
  /** With it, all rows are put in order whenever a page adds some. */
  sorted?(rows: readonly Row[]): readonly Row[];
}

export interface PagerState<Row> {
  rows: readonly Row[];
  /** Of the first page. "ready" without rows is the empty list. */
  status: LoadStatus;
  refreshing: boolean;
  footer: FooterState;
  /** Further pages have joined the first. */
  isExtended: boolean;
}

const BLANK: PagerState<never> = {
  rows: [],
  status: 'loading',
  refreshing: false,
  footer: FooterState.Idle,
  isExtended: false,
};

function append<Row>(shown: readonly Row[], added: readonly Row[], keyOf?: (row: Row) => string | number) {
  const keys = new Set(keyOf && shown.map(keyOf));
  const fresh = keyOf ? added.filter((row) => !keys.has(keyOf(row))) : added;
  // A list reports its end anew for each new array, so an empty page would be followed by the next, for ever.
  return fresh.length === 0 ? shown : [...shown, ...fresh];
}

/** The first page, and those after it until there are `length` rows. */
async function loadUpTo<Row, Cursor>(
  length: number,
  { first, load, keyOf }: PagerSource<Row, Cursor>,
  isCurrent: () => boolean,
) {
  let all = await load(first, { isFirst: true, rows: [], isCurrent });
  while (all && 'rows' in all && !all.ended && all.rows.length < length && isCurrent()) {
    const { rows } = all;
    const page = await load(all.next, { isFirst: false, rows, isCurrent });
    if (!page || !('rows' in page)) return page;
    all = { ...page, rows: append(rows, page.rows, keyOf) };
    if (all.rows === rows) break;
  }
  return all;
}

/** The machine under the paged lists: one page in flight, and the position moves only with the rows. */
export function createPager<Row, Cursor>(getSource: () => PagerSource<Row, Cursor>) {
  const listeners = new Set<() => void>();
  let state: PagerState<Row> = BLANK;
  /** Where the shown rows end. Unset until a first page has arrived, and while a new one is owed. */
  let position: { next: Cursor } | undefined;
  let ended = false;
  let subject: string | undefined;
  let inFlight: symbol | undefined;

  function update(change: Partial<PagerState<Row>>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  /** Rows that a failed refresh has left standing are not at their end: their first page is owed. */
  const isAtEnd = () => ended && (position !== undefined || state.rows.length === 0);
  const restingFooter = () => (ended && state.rows.length > 0 ? FooterState.End : FooterState.Idle);

  async function loadPage(shownMeanwhile: Partial<PagerState<Row>>, isRenewal = false) {
    const source = getSource();
    const { first, load, keyOf, sorted } = source;
    const ticket = Symbol();
    const isCurrent = () => inFlight === ticket;
    const isFirst = !position;
    const cursor = position ? position.next : first;
    inFlight = ticket;
    update(shownMeanwhile);

    let answer: Awaited<ReturnType<typeof load>> = null;
    try {
      answer = isRenewal
        ? await loadUpTo(state.rows.length, source, isCurrent)
        : await load(cursor, { isFirst, rows: isFirst ? [] : state.rows, isCurrent });
    } finally {
      if (isCurrent()) {
        inFlight = undefined;
        if (answer && 'rows' in answer) {
          position = { next: answer.next };
          ended = answer.ended;
          const kept = (isFirst && !answer.keepsRows) || answer.replaces ? [] : state.rows;
          const rows = append(kept, answer.rows, keyOf);
          state = {
            ...state,
            status: 'ready',
            rows: sorted && rows !== kept ? sorted(rows) : rows,
            isExtended: !isFirst || (isRenewal && state.isExtended),
          };
        }
        const status = state.status === 'ready' ? 'ready' : 'failed';
        update({ status, refreshing: false, footer: restingFooter() });
      }
    }
  }

  function startOver(shownMeanwhile: Partial<PagerState<Row>>, isRenewal = false) {
    position = undefined;
    const status = state.status === 'ready' ? 'ready' : 'loading';
    return loadPage({ status, footer: restingFooter(), ...shownMeanwhile }, isRenewal);
  }

  function clear() {
    inFlight = undefined;
    position = undefined;
    ended = false;
    update(BLANK);
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    /** Empties the list when it is to show something else. */
    turnTo(newSubject: string) {
      if (subject !== newSubject) clear();
      subject = newSubject;
    },
    /** Asks again for a first page that has failed. */
    async retryFailed() {
      if (!inFlight && !position && state.status !== 'loading') await startOver({});
    },
    /** Drops the page in flight. */
    cancel() {
      inFlight = undefined;
    },
    actions: {
      /** Asks for the first page with the pull indicator; the rows stay until it has arrived. */
      refresh: () => startOver({ refreshing: true }),
      /** The same without the indicator: after an event or an action, and as the retry of a failed list. */
      reload: () => startOver({}),
      /** As `reload`, but for as many rows as are shown, which then change at one stroke: the reader keeps their place. */
      renew: () => startOver({}, true),
      /** Empties the list at once and asks for the first page. */
      reset() {
        clear();
        return startOver({});
      },
      /** Asks for the next page, or for a failed one again. Idle while a load is open and at the end. */
      async loadMore() {
        if (inFlight || isAtEnd() || state.status !== 'ready') return;
        await loadPage({ footer: FooterState.Loading });
      },
      /** The rows as they are by now, for work that has waited since they were drawn. */
      currentRows: () => state.rows,
      /** Edits or removes rows in place. The position stays. */
      setRows(change: (rows: readonly Row[]) => readonly Row[]) {
        state = { ...state, rows: change(state.rows) };
        update(inFlight ? {} : { footer: restingFooter() });
      },
    },
  };
}
