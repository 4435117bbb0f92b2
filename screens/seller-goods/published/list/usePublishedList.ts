import { useQueryList } from '#/core/hooks/useQueryList';
import { useReturnToTop } from '#/core/hooks/useRecordList';
import { useEditing } from '#/screens/seller-goods/published/editing/useEditing';
import { ALL } from './filters';
import type { ListWays } from './listWays';
import { type GoodsQuery, loadGoods, type NamedGoods } from './loadGoods';

const TO_TOP = { delayMs: 500, animated: true };

export type PublishedListState = ReturnType<typeof usePublishedList>;

/** The rows of any list of published goods, with what is being changed in one of them. */
export function usePublishedList(ways: ListWays) {
  const editing = useEditing(ways);
  const { scroller, returnToTop } = useReturnToTop<NamedGoods>(ways.returnsToTop ? TO_TOP : null);

  const list = useQueryList<NamedGoods, number, GoodsQuery>({
    query: { TabStatus: ALL, DealType: ALL, Keyword: '' },
    first: 1,
    keyOf: ({ GoodsNumber }) => GoodsNumber,
    async load(query, pageIndex, { isFirst, isCurrent }) {
      const page = await loadGoods(query, pageIndex);
      if (page && isFirst && isCurrent()) {
        editing.stop();
        returnToTop();
      }
      return page;
    },
  });

  return { ways, list, scroller, editing };
}
