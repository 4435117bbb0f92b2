import { useEffect } from 'react';
import { isSameQuery, type PagerState } from '#/core/hooks/pager';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** What a screen of tabs tells each of its pages. */
export interface TabPageProps<Query extends { TabStatus: string }> {
  /** The page's `TabStatus`. */
  type: string;
  /** The latest query of the screen. Each new one loads the page of its tab, and no other. */
  announcement: Query;
  isShown: boolean;
  /** Called when the shown page has finished a load, also if that failed. */
  onLoaded: (hasRows: boolean) => void;
}

interface PageList<Query> extends PagerState<unknown, Query> {
  refresh: (query: Query) => unknown;
}

/** Loads the list of a page when its screen announces that, and reports whether the list has rows. */
export function useTabPage<Query extends { TabStatus: string }>(
  { query, rows, status, hasStarted, refreshing, refresh }: PageList<Query>,
  { type, announcement, isShown, onLoaded }: TabPageProps<Query>,
) {
  const isRefreshing = hasStarted && (refreshing || status === 'loading');

  const follow = useStableCallback((asked: Query) => {
    // This query may be loading already.
    if (!isRefreshing || !isSameQuery(asked, query)) refresh(asked);
  });
  useEffect(() => {
    if (announcement.TabStatus === type) follow(announcement);
  }, [announcement, type, follow]);

  useEffect(() => {
    if (isShown && status !== 'loading' && !refreshing) onLoaded(rows.length > 0);
  }, [isShown, rows, status, refreshing, onLoaded]);
}
