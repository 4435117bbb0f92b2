import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import type { Page, PageAnswer, PageContext, PagerSource } from '#/core/hooks/pager';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useTimeout } from '#/core/hooks/useTimeout';

/** How a list returns to its top after a first page. With null it stays where it is. */
export type ToTop = { delayMs: number; animated: boolean } | null;

/** The delay lets the new rows be laid out first. */
const USUAL_TO_TOP: ToTop = { delayMs: 200, animated: false };

type Load<Row> = (pageIndex: number, context: PageContext<Row>) => PageAnswer<Page<Row>>;

/** Takes a list back to its top. `scroller` is the `ref` of its `PagedList`. */
export function useReturnToTop<Row>(toTop: ToTop = USUAL_TO_TOP) {
  const scroller = useRef<FlashListRef<Row>>(null);
  const rewind = useTimeout();

  function returnToTop() {
    if (!toTop) return;
    const { delayMs, animated } = toTop;
    rewind.start(() => scroller.current?.scrollToOffset({ offset: 0, animated }), delayMs);
  }

  return { scroller, returnToTop };
}

interface Options<Row> extends Pick<PagerSource<Row, number>, 'keyOf'> {
  toTop?: ToTop;
}

/** A paged list that returns to its top with each first page. */
export function useRecordList<Row>(load: Load<Row>, { toTop = USUAL_TO_TOP, keyOf }: Options<Row> = {}) {
  const { scroller, returnToTop } = useReturnToTop<Row>(toTop);

  const list = usePagedList<Row>({
    keyOf,
    async load(pageIndex, context) {
      const answer = await load(pageIndex, context);
      if (context.isFirst && context.isCurrent() && answer && 'rows' in answer) returnToTop();
      return answer;
    },
  });

  return { list, scroller };
}

/** The same under tabs that share one list: the old rows stay until the new tab's have arrived. */
export function useTabbedRecords<Tab, Row>(
  first: NoInfer<Tab>,
  load: (tab: Tab, ...page: Parameters<Load<Row>>) => ReturnType<Load<Row>>,
  options?: Options<Row>,
) {
  const [tab, setTab] = useState(first);
  // A press loads at once, before the state has followed.
  const asked = useRef(first);
  const { list, scroller } = useRecordList<Row>(
    (pageIndex, context) => load(asked.current, pageIndex, context),
    options,
  );

  function turnTo(next: Tab, start: () => unknown) {
    asked.current = next;
    setTab(next);
    start();
  }

  return {
    list,
    scroller,
    tab,
    select: (next: Tab) => turnTo(next, list.refresh),
    /** Without the pull indicator. */
    selectQuietly: (next: Tab) => turnTo(next, list.reload),
  };
}
