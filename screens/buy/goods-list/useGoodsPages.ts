import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { goodsQueryApi } from '#/core/api/goods/goodsQuery';
import { shopDetailApi } from '#/core/api/goods/shopDetail';
import { type ListedGoods, markInterworking } from '#/core/goods/interworking';
import { isCoins, propertyOf } from '#/core/goods/shopSummary';
import { useLatest } from '#/core/hooks/useLatest';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { markFront, pushScreen } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { isGoodsNumber } from '#/screens/buy/query/goodsNumber';
import { useListCaptcha } from '#/screens/buy/query/useListCaptcha';
import { type Criteria, goodsQueryOf, hasEnded } from './goodsQuery';

/** One wish for a first page. Its later pages keep its keyword, whatever is typed meanwhile. */
interface Round {
  keyword: string | undefined;
  isPulled?: boolean;
}

interface GoodsPagesOptions extends Omit<Criteria, 'keyword'> {
  gameName: string | undefined;
  firstKeyword: string | undefined;
}

/** Coins are bought from the list. Any other goods that a number names has a detail page. */
async function hasDetailPage(ShopNumber: string) {
  const goods = dataOrNull(await call(shopDetailApi.get, { ShopNumber }, { quiet: true }));
  return goods !== null && propertyOf(goods) !== undefined && !isCoins(goods);
}

/** The keyword and the goods that are found, page by page. */
export function useGoodsPages({ filters, route, gameName, firstKeyword }: GoodsPagesOptions) {
  const [keyword, setKeyword] = useState(firstKeyword);
  const [round, setRound] = useState<Round>();
  /** Each step of this count takes the list back to its top. */
  const [rewinds, setRewinds] = useState(0);
  const rewind = () => setRewinds((count) => count + 1);
  const lookup = useLatest();
  const captcha = useListCaptcha();

  /** A goods number is only ever searched for. Any other query drops it. */
  const begin = useStableCallback((isPulled: boolean) => {
    const kept = isGoodsNumber(keyword) ? '' : keyword;
    lookup.cancel();
    setKeyword(kept);
    setRound({ keyword: kept, isPulled });
  });
  const fristPageData = () => begin(false);
  const refreshData = () => begin(true);

  const search = useStableCallback(async () => {
    const isCurrent = lookup.begin();
    const isStillThere = markFront();
    const ShopNumber = isGoodsNumber(keyword) ? keyword : undefined;
    const opensDetail = ShopNumber !== undefined && (await hasDetailPage(ShopNumber));
    if (!isCurrent()) return;
    if (!opensDetail) return setRound({ keyword });
    // Whoever has gone on finds the number still in the box.
    if (isStillThere()) {
      pushScreen('GoodsDetail', { ShopNumber });
      setKeyword('');
    }
    // The rows stay as they are, but a list that was opened with the number has none to come back to.
    setRound((shown) => shown ?? { keyword: '' });
  });

  const list = usePagedList<ListedGoods>({
    // No query goes out before the first round.
    enabled: false,
    async load(pageIndex, { isFirst, isCurrent }) {
      // New rows that found the list resting at its end would at once be followed by their second page.
      if (isFirst) rewind();
      const query = goodsQueryOf({ filters, route, keyword: round?.keyword }, pageIndex);
      const page = await call(goodsQueryApi.list, query, { quiet: true });
      if (!isCurrent()) return null;
      if (!page.ok) {
        captcha.unlock(page).then((isUnlocked) => isUnlocked && fristPageData());
        return page;
      }
      const goodsTypeId = filters.selectGoodType?.Id;
      const rows = await markInterworking(page.data?.PageResult ?? [], { ...route, gameName, goodsTypeId });
      const answered = page.data?.PageIndex ?? pageIndex;
      if (isFirst && isCurrent()) rewind();
      return { rows, ended: hasEnded(answered, page.data?.TotalRecord ?? 0), replaces: answered <= 1 };
    },
  });

  // A round is set together with the filters that call for it, so its query must wait for that render.
  const fetchProductList = useEffectEvent(({ isPulled }: Round) =>
    isPulled ? list.refresh() : list.reload(),
  );
  useLayoutEffect(() => {
    if (round) fetchProductList(round);
  }, [round]);

  return {
    list: { ...list, refresh: async () => refreshData() },
    hasBegun: round !== undefined,
    rewinds,
    captcha: captcha.view,
    keyword,
    setKeyword,
    search,
    fristPageData,
  };
}
