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

/** The goods that the filters find, page by page. `onFound` hears of the goods that a number names. */
export function useGoodsRows(firstFilters: Filters, onFound: (goods: ShopSummary) => void) {
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((count) => count + 1);
  const unlock = useListCaptcha();

  const list = usePagedList<GoodsItemData, Filters>({
    query: firstFilters,
    // No query goes out before it is asked for.
    enabled: false,
    onAnew: rewind,
    async load(pageIndex, { query: filters, isFirst, options, rows: held, isCurrent }) {
      const page = await getGameShopList(filters, pageIndex, options);
      if (!isCurrent()) return NO_ANSWER;
      if (!page.ok) {
        // What asks by itself opens nothing, since the user can have closed the captcha.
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
    // New rows that found the list resting at its end would at once be followed by their second page.
    rewind();
    return list.refresh(filters);
  }
  const askAgain = (isFirst: boolean) => void (isFirst ? refresh() : list.loadMore());

  return { list: { ...list, refresh }, rewinds };
}
