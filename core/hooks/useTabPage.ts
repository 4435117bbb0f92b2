import { useEffect } from 'react';
import type { useQueryList } from '#/core/hooks/useQueryList';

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

type PageList<Query extends { TabStatus: string }> = Pick<
  ReturnType<typeof useQueryList<unknown, unknown, Query>>,
  'rows' | 'status' | 'isRefreshing' | 'refreshUnlessRunning'
>;

/** Loads the list of a page when its screen announces it, and reports whether that has rows. */
export function useTabPage<Query extends { TabStatus: string }>(
  { rows, status, isRefreshing, refreshUnlessRunning }: PageList<Query>,
  { type, announcement, isShown, onLoaded }: TabPageProps<Query>,
) {
  useEffect(() => {
    if (announcement.TabStatus === type) refreshUnlessRunning(announcement);
  }, [announcement, type, refreshUnlessRunning]);

  useEffect(() => {
    if (isShown && status !== 'loading' && !isRefreshing) onLoaded(rows.length > 0);
  }, [isShown, rows, status, isRefreshing, onLoaded]);
}
