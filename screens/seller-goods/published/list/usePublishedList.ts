import { usePagedList } from '#/core/hooks/usePagedList';
import { useReturnToTop } from '#/core/hooks/useRecordList';
import { useEditing } from '#/screens/seller-goods/published/editing/useEditing';
import { ALL } from './filters';
import type { ListBehaviour } from './listBehaviour';
import { type GoodsQuery, loadGoods, type NamedGoods, withFormerNames } from './loadGoods';

const ALL_GOODS: GoodsQuery = { TabStatus: ALL, DealType: ALL, Keyword: '' };

const TO_TOP = { delayMs: 500, animated: true };

export type PublishedListState = ReturnType<typeof usePublishedList>;

/** A list of published goods, and the edit under way in one row. Without a `query`, nothing loads until `refresh`. */
export function usePublishedList(behaviour: ListBehaviour, query?: GoodsQuery) {
  const editing = useEditing();
  const { scroller, returnToTop } = useReturnToTop<NamedGoods>(behaviour.returnsToTop ? TO_TOP : null);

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

  return { behaviour, list, scroller, editing };
}
