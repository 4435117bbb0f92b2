import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { goodsQueryApi, type ShopSummary } from '#/core/api/goods/goodsQuery';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { isShortPage, reachesTotal } from '#/core/hooks/endRules';
import { PAGE_SIZE, usePagedList } from '#/core/hooks/usePagedList';
import { call } from '#/core/request/call';
import { isGoodsNumber } from '#/screens/buy/query/goodsNumber';
import { useListCaptcha } from '#/screens/buy/query/useListCaptcha';
import { type Filters, goodsQueryOf, withPlaceOf } from './filters';
import { toGoodsRow } from './goodsRow';

/** Page 1 with the pull indicator, page 1 without it, or the next page. */
type Ask = 'refresh' | 'reload' | 'loadMore';

const getGameShopList = (filters: Filters, pageIndex: number) =>
  call(goodsQueryApi.list, goodsQueryOf(filters, pageIndex), { quiet: true });

/** The goods that the filters find, page by page. `onFound` hears of the goods that a number names. */
export function useGoodsRows(filters: Filters, onFound: (goods: ShopSummary) => void) {
  const [wish, setWish] = useState<{ how: Ask }>();
  const ask = (how: Ask) => setWish({ how });
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((count) => count + 1);
  const captcha = useListCaptcha();

  const list = usePagedList<GoodsItemData>({
    // No query goes out before it is asked for.
    enabled: false,
    async load(pageIndex, { isFirst, rows: held, isCurrent }) {
      // New rows that found the list resting at its end would at once be followed by their second page.
      if (isFirst) rewind();
      const page = await getGameShopList(filters, pageIndex);
      if (!isCurrent()) return null;
      if (!page.ok) {
        captcha.unlock(page).then((isUnlocked) => isUnlocked && ask(isFirst ? 'reload' : 'loadMore'));
        return page;
      }
      const goods = page.data?.PageResult ?? [];
      const found = isGoodsNumber(filters.keyword) ? goods[0] : undefined;
      const { server } = found ? withPlaceOf(filters, found) : filters;
      if (found) onFound(found);
      if (isFirst) rewind();
      return {
        rows: goods.map((row) => toGoodsRow(row, server)),
        ended:
          isShortPage(goods, PAGE_SIZE) || reachesTotal(held.length + goods.length, page.data?.TotalRecord),
      };
    },
  });

  // A wish is set together with the filters that call for it, so its query must wait for that render.
  const grant = useEffectEvent((how: Ask) => list[how]());
  useLayoutEffect(() => {
    if (wish) grant(wish.how);
  }, [wish]);

  return { list, ask, rewinds, captcha: captcha.view };
}
