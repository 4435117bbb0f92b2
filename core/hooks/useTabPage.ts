import { useEffect } from 'react';
import { isSameQuery, type PagerState } from '#/core/hooks/pager';
import { useStableCallback } from '#/core/hooks/useStableCallback';

/** What a screen of tabs tells each of its pages. */
export interface TabPageProps<Query extends { TabStatus: string }> {
  /** The page's `TabStatus`. */
  type: string;
  /** What the screen last asked for. Each new one makes the page of its tab load, and no other. */
  announcement: Query;
  isShown: boolean;
  /** The shown page has ended a load, well or badly. */
  onLoaded: (hasRows: boolean) => void;
}

interface PageList<Query> extends PagerState<unknown, Query> {
  refresh: (query: Query) => unknown;
}

/** Loads the list of a page when its screen announces it, and reports whether that has rows. */
export function useTabPage<Query extends { TabStatus: string }>(
  { query, rows, status, hasStarted, refreshing, refresh }: PageList<Query>,
  { type, announcement, isShown, onLoaded }: TabPageProps<Query>,
) {
  const isRefreshing = hasStarted && (refreshing || status === 'loading');

  const follow = useStableCallback((asked: Query) => {
    // This very query may be on its way already.
    if (!isRefreshing || !isSameQuery(asked, query)) refresh(asked);
  });
  useEffect(() => {
    if (announcement.TabStatus === type) follow(announcement);
  }, [announcement, type, follow]);

  useEffect(() => {
    if (isShown && status !== 'loading' && !refreshing) onLoaded(rows.length > 0);
  }, [isShown, rows, status, refreshing, onLoaded]);
}
