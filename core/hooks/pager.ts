import { hasPassed } from '#/core/dates/spans';
import { append, loadUpTo, type PagerSource, recalled, type Stretch } from '#/core/hooks/pages';
import type { LoadStatus } from '#/core/hooks/useLoad';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, isUnheard, NO_ANSWER } from '#/core/request/outcome';

/** The states of `CommonListViewFooter`. */
export enum FooterState {
  Idle = -1,
  Loading = 0,
  End = 1,
  /** The page that was to follow has not come. */
  Failed = 2,
}

export interface PagerState<Row, Query> {
  /** What was last asked for. The rows of the one before stay until its own have arrived, or have failed to. */
  query: Query;
  /** A first page has been asked for. */
  hasStarted: boolean;
  rows: readonly Row[];
  /** Of the first page. "ready" without rows is the empty list. */
  status: LoadStatus;
  refreshing: boolean;
  footer: FooterState;
  /** Further pages have joined the first. */
  isExtended: boolean;
  /** The first page, or what adds to it, is owed for want of an answer. */
  isUnheard: boolean;
}

const BLANK: Omit<PagerState<never, never>, 'query'> = {
  hasStarted: false,
  rows: [],
  status: 'loading',
  refreshing: false,
  footer: FooterState.Idle,
  isExtended: false,
  isUnheard: false,
};

/** Whether two queries ask for the same. They are plain data. */
export const isSameQuery = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** A page that takes longer has probably lost its line, so news waits for it no further. */
const PATIENCE_MS = 15_000;

/** The machine under the paged lists: one page in flight, and the position moves only with the rows. */
export function createPager<Row, Cursor, Query>(
  getSource: () => PagerSource<Row, Cursor, Query>,
  firstQuery: Query,
) {
  const listeners = new Set<() => void>();
  let state: PagerState<Row, Query> = { ...BLANK, query: firstQuery };
  /** What the shown rows were asked for. */
  let queryOfRows = firstQuery;
  /** Where the shown rows end. Unset until a first page has arrived, and while a new one is owed. */
  let position: { next: Cursor } | undefined;
  let ended = false;
  /** What was to add to the shown rows. */
  let lacking: readonly Failure[] = [];
  let subject: string | undefined;
  /** A renewal loads rows again that are on show. */
  let inFlight: { isRenewal: boolean } | undefined;
  /** When the latest page was asked for. */
  let askedAt = 0;
  /** Ends with the latest load, and with the one that it is owed. */
  let latest: Promise<Failure | undefined> = Promise.resolve(undefined);
  /** What is shown has changed elsewhere since the load under way began. */
  let isOutdated = false;

  function update(change: Partial<PagerState<Row, Query>>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  /** Rows that a failed refresh has left standing are not at their end: their first page is owed. */
  const isAtEnd = () => ended && (position !== undefined || state.rows.length === 0);
  const restingFooter = () => (ended && state.rows.length > 0 ? FooterState.End : FooterState.Idle);

  function loadPage(...asked: Parameters<typeof ask>) {
    isOutdated = false;
    latest = ask(...asked);
    return latest;
  }

  /**
   * Asks for the next page. While a first one is owed, it asks for that, and on until there are `length` rows again. Without
   * a length the list begins anew. Gives the last failure, unless it shows in place of the rows.
   */
  async function ask(
    shownMeanwhile: Partial<PagerState<Row, Query>>,
    length?: number,
    options: CallOptions = {},
  ): Promise<Failure | undefined> {
    const source = getSource();
    const { keyOf, sorted } = source;
    const load: typeof source.load = (...page) => {
      askedAt = Date.now();
      return source.load(...page);
    };
    const isFirst = !position;
    const isRenewal = isFirst && length !== undefined && state.status === 'ready';
    const { isSilent = isRenewal } = options;
    const ticket = { isRenewal };
    const isCurrent = () => inFlight === ticket;
    inFlight = ticket;
    update({ ...shownMeanwhile, hasStarted: true });
    const { query, rows: shown } = state;
    const context = { query, options: { isSilent }, isCurrent };

    let answer: Stretch<Row, Cursor> | Failure = NO_ANSWER;
    let failure: Failure | undefined;
    try {
      answer = position
        ? await load(position.next, { ...context, isFirst, rows: shown })
        : await loadUpTo(length, { ...source, load }, context);
    } finally {
      if (isCurrent()) {
        inFlight = undefined;
        if ('rows' in answer) {
          if (isFirst && length === undefined) source.onAnew?.();
          position = { next: answer.next };
          queryOfRows = query;
          ended = answer.ended;
          const kept = (isFirst && !answer.keepsRows) || answer.replaces ? [] : state.rows;
          const lost = (answer.additions ?? []).filter((addition) => !addition.ok);
          lacking = kept.length > 0 ? [...lacking, ...lost] : lost;
          const added = lost.length > 0 ? recalled(answer.rows, state.rows, source) : answer.rows;
          const rows = append(kept, added, keyOf);
          state = {
            ...state,
            status: 'ready',
            rows: sorted && rows !== kept ? sorted(rows) : rows,
            isExtended: !isFirst || answer.isExtended === true,
          };
        } else if (!isSameQuery(query, queryOfRows)) {
          // What was found before would now pass for what is asked for.
          ended = false;
          lacking = [];
          state = { ...state, ...BLANK, hasStarted: true };
        }
        const lost = 'rows' in answer ? undefined : answer;
        const status = state.status === 'ready' ? 'ready' : 'failed';
        const isPageLost = lost && [FooterState.Loading, FooterState.Failed].includes(state.footer);
        update({
          status,
          refreshing: false,
          footer: isPageLost ? FooterState.Failed : restingFooter(),
          // To load a whole stretch again and again would be dear.
          isUnheard: isFirst && lost ? isUnheard(lost) : !state.isExtended && lacking.some(isUnheard),
        });
        if (isOutdated) failure = await renew();
        else if (isSilent) failure = lost;
      }
    }
    return failure;
  }

  /** What another query has found stays for now, but never without a sign that more is to come. */
  function startOver(query: Query, length?: number, options?: CallOptions) {
    position = undefined;
    const isAnother = !isSameQuery(query, queryOfRows);
    const isReady = state.status === 'ready' && (state.rows.length > 0 || !isAnother);
    return loadPage(
      {
        query,
        // A failure that is being read stays until there is more to see.
        status: isReady ? 'ready' : options?.isSilent ? state.status : 'loading',
        refreshing: isReady && (length === undefined || isAnother || state.refreshing),
        footer: options?.isSilent ? state.footer : restingFooter(),
      },
      length,
      options,
    );
  }

  /** How many rows are to be there once the list has been loaded again. With another query it begins anew. */
  const reach = () => (isSameQuery(state.query, queryOfRows) ? state.rows.length : undefined);

  /** Lets a load under way end first: news comes faster than answers, and what always begins anew never arrives. */
  function renew() {
    if (!inFlight || state.status === 'failed' || hasPassed(PATIENCE_MS, askedAt))
      return startOver(state.query, reach());
    isOutdated = true;
    return latest;
  }

  /** Edits or removes rows in place. The position stays. */
  function setRows(change: (rows: readonly Row[]) => readonly Row[]) {
    state = { ...state, rows: change(state.rows) };
    update(inFlight ? {} : { footer: restingFooter() });
  }

  function clear() {
    inFlight = undefined;
    lacking = [];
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
    /** What adds to the rows has failed, or a first page, if that counts. */
    isOwed: (mayStartOver: boolean) =>
      !inFlight && (lacking.length > 0 || (mayStartOver && !position && state.status !== 'loading')),
    /** Asks again for what is owed. Nobody has asked to see the top, so the reader of what is there keeps their place. */
    retry: (options: CallOptions | undefined) => startOver(state.query, reach(), options),
    /** Drops the page in flight. */
    cancel() {
      inFlight = undefined;
    },
    actions: {
      /**
       * Begins anew, with another query if one is given; the rows stay until the first page has arrived. The pull indicator
       * shows meanwhile, but not above the spinner of a list that has nothing to show.
       */
      refresh: (query: Query = state.query): Promise<unknown> => startOver(query),
      /**
       * For news. Asks for as many rows as are shown, which then change at one stroke: the reader keeps their place. A load
       * that is under way ends first. Gives the failure, if there was one, as `useLoad` does.
       */
      reload: () => renew(),
      /** Empties the list at once and asks for the first page. */
      reset(): Promise<unknown> {
        clear();
        return startOver(state.query);
      },
      /**
       * Asks for the next page, or again for what has failed, which leaves the reader their place. Idle while a page is
       * awaited and at the end.
       */
      async loadMore(): Promise<unknown> {
        if (inFlight?.isRenewal && !ended) {
          // The reader has not asked for that load, and would swipe in vain.
          update({ footer: FooterState.Loading });
          await latest;
          if (!position) return;
        }
        if (inFlight || isAtEnd() || state.status !== 'ready') return;
        return loadPage({ footer: FooterState.Loading }, reach(), { isSilent: false });
      },
      /** The rows as they are by now, for work that has waited since they were drawn. */
      currentRows: () => state.rows,
      setRows,
      /**
       * Takes out at once what has been deleted. The next page begins earlier then, so the others are loaded again. An answer
       * that is on its way could bring it back.
       */
      drop(isGone: (row: Row) => boolean) {
        setRows((rows) => rows.filter((row) => !isGone(row)));
        // Further pages may still hold some, so it does not pass for empty.
        if (state.rows.length === 0 && !ended) clear();
        void startOver(state.query, reach());
      },
      /** As `setRows`, for news from the services. The answer to a load that is under way may be older, so another follows. */
      applyNews(change: (rows: readonly Row[]) => readonly Row[]) {
        setRows(change);
        if (inFlight) void renew();
      },
    },
  };
}
