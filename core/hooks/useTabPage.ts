import { useEffect } from 'react';
import type { useQueryList } from '#/core/hooks/useQueryList';

/** What a screen of tabs tells each of its pages. */
export interface TabPageProps<Query extends { TabStatus: string }> {
  /** The page's `TabStatus`. */
  type: string;
  /** What the screen last asked for. Each new one makes the page of its tab load, and no other. */
  announcement: Query;
  isShown: boolean;
  /** A load has ended, well or badly. */
  onLoaded: (hasRows: boolean) => void;
}

type PageList<Query extends { TabStatus: string }> = Pick<
  ReturnType<typeof useQueryList<unknown, unknown, Query>>,
  'rows' | 'status' | 'isRefreshing' | 'refreshUnlessRunning'
>;

/** Loads the list of a page when its screen announces it, and reports whether that has rows. */
export function useTabPage<Query extends { TabStatus: string }>(
  { rows, status, isRefreshing, refreshUnlessRunning }: PageList<Query>,
  { type, announcement, onLoaded }: TabPageProps<Query>,
) {
  useEffect(() => {
    if (announcement.TabStatus === type) refreshUnlessRunning(announcement);
  }, [announcement, type, refreshUnlessRunning]);

  useEffect(() => {
    if (status !== 'loading' && !isRefreshing) onLoaded(rows.length > 0);
  }, [rows, status, isRefreshing, onLoaded]);
}
