import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { type PagedListOptions, usePagedList } from '#/core/hooks/usePagedList';
import { useTimeout } from '#/core/hooks/useTimeout';

/** How a list scrolls to its top after a first page has loaded. With null, it stays where it is. */
export type ToTop = { delayMs: number; animated: boolean } | null;

/** The delay lets the new rows be laid out first. */
const USUAL_TO_TOP: ToTop = { delayMs: 200, animated: false };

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

interface RecordListOptions<Row, Query> extends PagedListOptions<Row, Query> {
  toTop?: ToTop;
}

/** A paged list that returns to its top whenever it is started again. */
export function useRecordList<Row, Query = undefined>({ toTop, ...options }: RecordListOptions<Row, Query>) {
  const { scroller, returnToTop } = useReturnToTop<Row>(toTop);
  return { list: usePagedList<Row, Query>({ ...options, onAnew: returnToTop }), scroller };
}
