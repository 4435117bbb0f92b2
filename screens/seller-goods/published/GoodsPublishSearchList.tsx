/*
 * Searches the seller's published goods by keyword. The header passes its text to `search`, which
 * refreshes the list that `usePublishedList` holds, and the results appear once a first search has
 * started.
 */
import { useState } from 'react';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { CommonF7F8FC } from '#/core/constants/colors';
import { goBack } from '#/core/navigation/navigate';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { SEARCH } from '#/screens/seller-goods/published/list/listBehaviour';
import { PublishedGoodsList } from '#/screens/seller-goods/published/list/PublishedGoodsList';
import { usePublishedList } from '#/screens/seller-goods/published/list/usePublishedList';

export function GoodsPublishSearchList() {
  const state = usePublishedList(SEARCH);
  const { query, rows, hasStarted, refresh } = state.list;
  // Kept in the screen and not in the row, so the choice survives a search without results, which
  // hides the row.
  const [toggles, setToggles] = useState(BOTH_OFF);

  function search(Keyword: string) {
    // A blank keyword stops here, before the scroll and the refresh, so the results of the last
    // search stay.
    if (CommonUtils.isEmpty(Keyword)) return ToastUtil.showText('搜索内容不能为空');
    // New results are read from the top. On the first search no list is mounted yet, and the `?.`
    // skips the scroll.
    state.scroller.current?.scrollToOffset({ offset: 0, animated: false });
    refresh({ ...query, Keyword });
  }

  return (
    <Page>
      <CommonNavigationSearch
        placeholder="请输入商品编号或商品关键字"
        bgColor={CommonF7F8FC}
        autoFocus
        searchesOnReturn={false}
        backClick={goBack}
        searchClick={search}
      />
      {rows.length > 0 && <CardToggleRow value={toggles} onChange={setToggles} />}
      {hasStarted && <PublishedGoodsList state={state} toggles={toggles} />}
    </Page>
  );
}
