import { usePagedList } from '#/core/hooks/usePagedList';
import { useReturnToTop } from '#/core/hooks/useRecordList';
import { useEditing } from '#/screens/seller-goods/published/editing/useEditing';
import { ALL } from './filters';
import type { ListWays } from './listWays';
import { type GoodsQuery, loadGoods, type NamedGoods, withFormerNames } from './loadGoods';

const ALL_GOODS: GoodsQuery = { TabStatus: ALL, DealType: ALL, Keyword: '' };

const TO_TOP = { delayMs: 500, animated: true };

export type PublishedListState = ReturnType<typeof usePublishedList>;

/**
 * The rows of any list of published goods, with what is being changed in one of them. It loads nothing before it is
 * asked for something, here or by `refresh`.
 */
export function usePublishedList(ways: ListWays, query?: GoodsQuery) {
  const editing = useEditing();
  const { scroller, returnToTop } = useReturnToTop<NamedGoods>(ways.returnsToTop ? TO_TOP : null);

  const list = usePagedList<NamedGoods, GoodsQuery>({
    query: query ?? ALL_GOODS,
    enabled: query !== undefined,
    keyOf: ({ GoodsNumber }) => GoodsNumber,
    recall: withFormerNames,
    load: (pageIndex, { query: asked, options }) => loadGoods(asked, pageIndex, options),
    onAnew() {
      editing.stop();
      returnToTop();
    },
  });

  return { ways, list, scroller, editing };
}
