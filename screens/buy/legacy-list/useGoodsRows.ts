import { useState } from 'react';
import { goodsQueryApi, type ShopSummary } from '#/core/api/goods/goodsQuery';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER } from '#/core/request/outcome';
import { isGoodsNumber } from '#/screens/buy/query/goodsNumber';
import { useListCaptcha } from '#/screens/buy/query/useListCaptcha';
import { type Filters, goodsQueryOf, withPlaceOf } from './filters';
import { toGoodsRow } from './goodsRow';

const getGameShopList = (filters: Filters, pageIndex: number, options: CallOptions) =>
  call(goodsQueryApi.list, goodsQueryOf(filters, pageIndex), { ...options, quiet: true });

/** The goods that the filters find, page by page. A search by goods number also calls `onFound`. */
export function useGoodsRows(firstFilters: Filters, onFound: (goods: ShopSummary) => void) {
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((count) => count + 1);
  const unlock = useListCaptcha();

  const list = usePagedList<GoodsItemData, Filters>({
    query: firstFilters,
    // The first query waits until `refresh` is called.
    enabled: false,
    onAnew: rewind,
    async load(pageIndex, { query: filters, isFirst, options, rows: held, isCurrent }) {
      const page = await getGameShopList(filters, pageIndex, options);
      if (!isCurrent()) return NO_ANSWER;
      if (!page.ok) {
        // An automatic retry opens no captcha, since the user may have closed it.
        if (!options.isSilent) unlock(page).then((isUnlocked) => isUnlocked && askAgain(isFirst));
        return page;
      }
      const goods = page.data?.PageResult ?? [];
      const found = isGoodsNumber(filters.keyword) ? goods[0] : undefined;
      const { server } = found ? withPlaceOf(filters, found) : filters;
      if (found) onFound(found);
      return {
        rows: goods.map((row) => toGoodsRow(row, server)),
        ended:
          isShortPage(goods, PAGE_SIZE) || reachesTotal(held.length + goods.length, page.data?.TotalRecord),
      };
    },
  });

  function refresh(filters?: Filters) {
    // Scroll up first. If the list stayed at its end, it would load the second page at once.
    rewind();
    return list.refresh(filters);
  }
  const askAgain = (isFirst: boolean) => void (isFirst ? refresh() : list.loadMore());

  return { list: { ...list, refresh }, rewinds };
}
