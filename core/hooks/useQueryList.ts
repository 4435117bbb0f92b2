import { useRef, useState } from 'react';
import type { PageContext, PagerSource } from '#/core/hooks/pager';
import { useCursorList } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';

interface QueryListOptions<Row, Cursor, Query> extends Omit<PagerSource<Row, Cursor>, 'load'> {
  /** What is asked for as long as `refreshData` says nothing else. */
  query: Query;
  load(query: Query, cursor: Cursor, context: PageContext<Row>): ReturnType<PagerSource<Row, Cursor>['load']>;
}

/** A paged list that loads nothing before `refreshData`, and keeps its rows until those of another query replace them. */
export function useQueryList<Row, Cursor, Query extends object>({
  query,
  load,
  ...source
}: QueryListOptions<Row, Cursor, Query>) {
  const [hasStarted, setStarted] = useState(false);
  const asked = useRef(query);
  const list = useCursorList<Row, Cursor>({
    ...source,
    enabled: false,
    load: (cursor, context) => load(asked.current, cursor, context),
  });
  const isRefreshing = hasStarted && (list.refreshing || list.status === 'loading');

  /** Starts over from the first page, with what `change` leaves of the last query. */
  const refreshData = useStableCallback((change?: Partial<Query>) => {
    asked.current = { ...asked.current, ...change };
    setStarted(true);
    // A list with nothing to show has its spinner, and needs no pull indicator above that.
    return list.status === 'ready' ? list.refresh() : list.reload();
  });

  /** As `refreshData`, unless this very query is on its way already. */
  const refreshUnlessRunning = useStableCallback((next: Query) => {
    const isAsked = Object.entries(next).every(([name, value]) => Reflect.get(asked.current, name) === value);
    if (!isRefreshing || !isAsked) refreshData(next);
  });

  const lastQuery = useStableCallback(() => asked.current);

  return { ...list, hasStarted, isRefreshing, lastQuery, refreshData, refreshUnlessRunning };
}
