import { useState } from 'react';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { type ShopDetail, shopDetailApi } from '#/core/api/goods/shopDetail';
import { type ListedGoods, markInterworking } from '#/core/goods/interworking';
import { goodsTypesOf, isCoins, propertyOf } from '#/core/goods/shopSummary';
import type { useCurrentState } from '#/core/hooks/useCurrentState';
import { useLatest } from '#/core/hooks/useLatest';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { markFront, pushScreen } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { dataOrNull, NO_ANSWER } from '#/core/request/outcome';
import { isGoodsNumber } from '#/screens/buy/query/goodsNumber';
import { useListCaptcha } from '#/screens/buy/query/useListCaptcha';
import { filtersFor } from './filters';
import { type Criteria, goodsQueryOf, hasEnded } from './goodsQuery';
import { appliedRouteOf } from './route/appliedRoute';

const lookUpGoods = async (ShopNumber: string) =>
  dataOrNull(await call(shopDetailApi.get, { ShopNumber }, { quiet: true }));

/**
 * Criteria that find these coins in their own game and goods type. The current filters may exclude a typed goods
 * number.
 */
function whereSold(coins: ShopDetail, { route, keyword }: Criteria): Criteria {
  const gameId = coins.GameInfo?.GameInfo?.Id;
  return {
    filters: filtersFor(goodsTypesOf(coins)[0]),
    route: gameId ? appliedRouteOf(gameId) : route,
    keyword,
  };
}

type CriteriaState = ReturnType<typeof useCurrentState<Criteria>>;

/** The goods that match the criteria, page by page. Typed text counts only after the next search or filter. */
export function useGoodsPages(criteria: CriteriaState, gameName: string | undefined) {
  const { shown, current, change } = criteria;
  const setKeyword = (keyword: string) => change((now) => ({ ...now, keyword }));
  /** Each increase scrolls the list to its top. */
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((count) => count + 1);
  const lookup = useLatest();
  const unlock = useListCaptcha();

  /** Clears a goods number, which counts for a search only, and returns the criteria for any other query. */
  const withoutNumber = useStableCallback(() => {
    lookup.cancel();
    if (isGoodsNumber(current().keyword)) setKeyword('');
    return current();
  });

  const list = usePagedList<ListedGoods, Criteria>({
    query: shown,
    // The first query waits until `refresh` is called.
    enabled: false,
    onAnew: rewind,
    async load(pageIndex, { query, options, isCurrent }) {
      const page = await call(goodsQueryApi.list, goodsQueryOf(query, pageIndex), {
        ...options,
        quiet: true,
      });
      if (!isCurrent()) return NO_ANSWER;
      if (!page.ok) {
        // An automatic retry opens no captcha, since the user may have closed it.
        if (!options.isSilent) unlock(page).then((isUnlocked) => isUnlocked && askAgain());
        return page;
      }
      const goodsTypeId = query.filters.selectGoodType?.Id;
      const listed = { ...query.route, gameName, goodsTypeId };
      const rows = await markInterworking(page.data?.PageResult ?? [], listed, options);
      const answered = page.data?.PageIndex ?? pageIndex;
      return { rows, ended: hasEnded(answered, page.data?.TotalRecord ?? 0), replaces: answered <= 1 };
    },
  });
  const fetchProductList = useStableCallback((query?: Criteria) => {
    // Scroll up first. If the list stayed at its end, it would load the second page at once.
    rewind();
    return list.refresh(query);
  });
  /** Repeats the query that the captcha has held up, even one for a goods number. */
  const askAgain = () => void fetchProductList();
  const fristPageData = useStableCallback(() => fetchProductList(withoutNumber()));

  const search = useStableCallback(async () => {
    const isCurrent = lookup.begin();
    const isStillThere = markFront();
    const keyword = current().keyword?.trim();
    const goods = keyword && isGoodsNumber(keyword) ? await lookUpGoods(keyword) : null;
    if (!isCurrent()) return;
    const query = { ...current(), keyword };
    if (!goods || !propertyOf(goods)) return fetchProductList(query);
    // Coins are bought from the list. All others have a detail page.
    if (isCoins(goods)) return fetchProductList(whereSold(goods, query));
    // If the user has left the screen, the number stays in the search box.
    if (isStillThere()) {
      pushScreen('GoodsDetail', { ShopNumber: goods.ShopNumber });
      setKeyword('');
    }
    // A list that was opened with a goods number is still empty. Load rows for the user who comes back to it.
    if (!list.hasStarted) fetchProductList({ ...query, keyword: '' });
  });

  return {
    list: { ...list, refresh: fristPageData },
    rewinds,
    keyword: shown.keyword,
    setKeyword,
    search,
    fristPageData,
  };
}
