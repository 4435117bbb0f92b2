import { hasPassed } from '#/core/dates/spans';
import { guardLoad } from '#/core/hooks/guardLoad';
import { append, type LoadedPages, loadUpTo, type PagerSource, recalled } from '#/core/hooks/pages';
import type { LoadStatus } from '#/core/hooks/useLoad';
import type { CallOptions } from '#/core/request/FetchManager';
import { type Failure, hasNoAnswer } from '#/core/request/outcome';

/** The states of `CommonListViewFooter`. */
export enum FooterState {
  Idle = -1,
  Loading = 0,
  End = 1,
  /** The next page has failed to load. */
  Failed = 2,
}

export interface PagerState<Row, Query> {
  /** The latest query. The rows of the query before it stay until the new rows have loaded, or have failed to load. */
  query: Query;
  /** A first page has been asked for. */
  hasStarted: boolean;
  rows: readonly Row[];
  /** The state of the first page. "ready" without rows is an empty list. */
  status: LoadStatus;
  refreshing: boolean;
  footer: FooterState;
  /** More than the first page is loaded. */
  isExtended: boolean;
  /** The first page, or details of its rows, got no answer and are still to load. */
  hasNoAnswer: boolean;
}

const BLANK: Omit<PagerState<never, never>, 'query'> = {
  hasStarted: false,
  rows: [],
  status: 'loading',
  refreshing: false,
  footer: FooterState.Idle,
  isExtended: false,
  hasNoAnswer: false,
};

/** Whether two queries ask for the same rows. Queries are plain data. */
export const isSameQuery = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** A page that takes longer has probably lost its connection, so a reload no longer waits for it. */
const PATIENCE_MS = 15_000;

/** The logic of the paged lists. Only one page loads at a time. The position changes only together with the rows. */
export function createPager<Row, Cursor, Query>(
  getSource: () => PagerSource<Row, Cursor, Query>,
  firstQuery: Query,
) {
  const listeners = new Set<() => void>();
  let state: PagerState<Row, Query> = { ...BLANK, query: firstQuery };
  /** The query that found the shown rows. */
  let queryOfRows = firstQuery;
  /** Where the next page starts. Unset whenever a first page is still to load. */
  let position: { next: Cursor } | undefined;
  let ended = false;
  /** Failed requests for details of the shown rows. */
  let lacking: readonly Failure[] = [];
  let subject: string | undefined;
  /** The load under way. A renewal loads rows again that are already shown. */
  let inFlight: { isRenewal: boolean } | undefined;
  /** When the latest page was asked for. */
  let askedAt = 0;
  /** Settles after the latest load, and after the reload that has to follow it. */
  let latest: Promise<Failure | undefined> = Promise.resolve(undefined);
  /** The shown data has changed elsewhere during this load, so another has to follow. */
  let isOutdated = false;

  function update(change: Partial<PagerState<Row, Query>>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  /** Whether the list has ended. After a failed refresh it has not, since the first page is still to load. */
  const isAtEnd = () => ended && (position !== undefined || state.rows.length === 0);
  const restingFooter = () => (ended && state.rows.length > 0 ? FooterState.End : FooterState.Idle);

  function loadPage(...asked: Parameters<typeof ask>) {
    isOutdated = false;
    latest = ask(...asked);
    return latest;
  }

  /**
   * Loads the next page. If the first page is still to load, loads that one instead, and further pages until there are
   * `length` rows again. Without `length`, the list starts again at its top. Returns the failure of a silent load.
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

    const answer = await guardLoad<LoadedPages<Row, Cursor> | Failure>(() =>
      position
        ? load(position.next, { ...context, isFirst, rows: shown })
        : loadUpTo(length, { ...source, load }, context),
    );
    if (!isCurrent()) return undefined;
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
      // Drop the old rows: they would now look like the result of the new query.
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
      // Don't retry automatically if details are missing on several pages: that would reload all these pages.
      hasNoAnswer: isFirst && lost ? hasNoAnswer(lost) : !state.isExtended && lacking.some(hasNoAnswer),
    });
    if (isOutdated) return renew();
    return isSilent ? lost : undefined;
  }

  /** Starts again at the first page. Until it arrives, the rows of another query stay, always with a loading sign. */
  function startOver(query: Query, length?: number, options?: CallOptions) {
    position = undefined;
    const isAnother = !isSameQuery(query, queryOfRows);
    const isReady = state.status === 'ready' && (state.rows.length > 0 || !isAnother);
    return loadPage(
      {
        query,
        // A silent load leaves a failure on the screen until it has something to show.
        status: isReady ? 'ready' : options?.isSilent ? state.status : 'loading',
        refreshing: isReady && (length === undefined || isAnother || state.refreshing),
        footer: options?.isSilent ? state.footer : restingFooter(),
      },
      length,
      options,
    );
  }

  /** How many rows a reload has to load. Undefined after a change of query: the list then starts again at its top. */
  const reach = () => (isSameQuery(state.query, queryOfRows) ? state.rows.length : undefined);

  /**
   * Reloads the list after the current load. Doesn't restart that load: changes can come faster than answers, so
   * restarting at each change would never end.
   */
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
    /** Call with what the list is about. Empties the list if that has changed. */
    turnTo(newSubject: string) {
      if (subject !== newSubject) clear();
      subject = newSubject;
    },
    /** Whether details of the rows have failed to load. With `mayStartOver`, also whether the first page has. */
    hasFailed: (mayStartOver: boolean) =>
      !inFlight && (lacking.length > 0 || (mayStartOver && !position && state.status !== 'loading')),
    /** Loads again what is missing. The scroll position stays, since the user has not asked to see the top. */
    retry: (options: CallOptions | undefined) => startOver(state.query, reach(), options),
    /** Ignores the page under way. */
    cancel() {
      inFlight = undefined;
    },
    actions: {
      /**
       * Loads the list again from its top, with another query if one is given. The rows stay until the first page has
       * arrived. The pull indicator shows meanwhile, but not above the spinner of a list that has nothing to show.
       */
      refresh: (query: Query = state.query): Promise<unknown> => startOver(query),
      /**
       * For changes made elsewhere. Loads as many rows as are shown and replaces them all at once, so that the scroll
       * position stays. Lets a load that is under way end first. Returns the failure, if there was one, as `useLoad`
       * does.
       */
      reload: () => renew(),
      /** Empties the list at once and asks for the first page. */
      reset(): Promise<unknown> {
        clear();
        return startOver(state.query);
      },
      /**
       * Loads the next page, or retries what has failed. The scroll position stays. Does nothing while a page is
       * loading, or at the end.
       */
      async loadMore(): Promise<unknown> {
        if (inFlight?.isRenewal && !ended) {
          // The user has not started this reload, so their swipe must not be lost to it.
          update({ footer: FooterState.Loading });
          await latest;
          if (!position) return;
        }
        if (inFlight || isAtEnd() || state.status !== 'ready') return;
        return loadPage({ footer: FooterState.Loading }, reach(), { isSilent: false });
      },
      /** The latest rows, for code that has awaited something since the last render. */
      currentRows: () => state.rows,
      setRows,
      /**
       * Removes deleted rows at once, then reloads the list. The next page now starts earlier, and an answer that is on
       * its way could bring the rows back.
       */
      drop(isGone: (row: Row) => boolean) {
        setRows((rows) => rows.filter((row) => !isGone(row)));
        // Further pages may still have rows, so show the list as loading, not as empty.
        if (state.rows.length === 0 && !ended) clear();
        void startOver(state.query, reach());
      },
      /**
       * Like `setRows`, for changes that a service reports. If a load is under way, another load follows, since the
       * answer may be older than the change.
       */
      applyUpdate(change: (rows: readonly Row[]) => readonly Row[]) {
        setRows(change);
        if (inFlight) void renew();
      },
    },
  };
}
