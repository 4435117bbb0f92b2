import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createPager } from '#/core/hooks/pager';
import type { Page, PageAnswer, PageContext, PagerSource } from '#/core/hooks/pages';
import { type LoadOptions, subjectOf } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';

export const PAGE_SIZE = 20;

/** A paged list for views and helpers that do not use its query. */
export type PagedListState<Row> = Omit<ReturnType<typeof useCursorList<Row, unknown, never>>, 'query'>;

/** A paged list whose position is no page number: each page says where the `next` one starts. */
export function useCursorList<Row, Cursor, Query = undefined>(
  options: PagerSource<Row, Cursor, Query> & LoadOptions,
) {
  const getSource = useStableCallback(() => options);
  const [pager] = useState(() => createPager(getSource, options.query as Query));
  const state = useSyncExternalStore(pager.subscribe, pager.getState, pager.getState);
  const subject = subjectOf(options);
  const { enabled = true } = options;

  // Before painting, so that the old rows never show under the new filter.
  useLayoutEffect(() => {
    pager.turnTo(subject);
    if (enabled) pager.actions.refresh();
    return pager.cancel;
  }, [pager, subject, enabled]);

  // Don't retry a refused list that does not load by itself, since it may demand a captcha. After the user has closed
  // the captcha, each return to the screen would open it again.
  const mayAsk = enabled || state.hasNoAnswer;
  useAutoRetry((after) => pager.hasFailed(mayAsk || after === 'login'), pager.retry, state.hasNoAnswer);

  return { ...state, ...pager.actions, keyOf: options.keyOf };
}

export interface PagedListOptions<Row, Query>
  extends LoadOptions,
    Pick<PagerSource<Row, number, Query>, 'query' | 'keyOf' | 'recall' | 'sorted' | 'onAnew'> {
  /**
   * Loads one page, counted from 1, with all the requests that it takes. Can also return the number of the `next` page,
   * if that is not one more.
   */
  load(pageIndex: number, context: PageContext<Row, Query>): PageAnswer<Page<Row> & { next?: number }>;
}

/**
 * Loads the first page on mount and whenever `key` changes, which empties the list. The user's filter is the list's
 * `query`. Pass another one to `refresh`: the old rows stay until the new ones are there. Pass the result to
 * `PagedList`. `endRules.ts` has the ways in which the services' lists end.
 *
 *     const list = usePagedList<Entry, Tab>({
 *       query: Tab.All,
 *       async load(PageIndex, { query: tab, options }) {
 *         const page = await call(ledgerApi.list, { tab, PageIndex, PageSize: PAGE_SIZE }, options);
 *         return page.ok ? { rows: page.data.List, ended: isShortPage(page.data.List, PAGE_SIZE) } : page;
 *       },
 *     });
 *     <RecordTabs tabs={TABS} value={list.query} onChange={list.refresh} />
 */
export function usePagedList<Row, Query = undefined>({ load, ...options }: PagedListOptions<Row, Query>) {
  return useCursorList<Row, number, Query>({
    ...options,
    first: 1,
    async load(pageIndex, context) {
      const answer = await load(pageIndex, context);
      if (!('rows' in answer)) return answer;
      return { next: pageIndex + 1, ...answer };
    },
  });
}
