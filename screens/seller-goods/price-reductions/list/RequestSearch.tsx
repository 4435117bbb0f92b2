/*
 * Searches one side's requests by keyword, whatever their status. The text goes from the header to
 * `search`, which hands it to the list as its query, and `load` reads it back from the context for
 * every page. Nothing is listed before the first search.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { CommonF7F8FC } from '#/core/constants/colors';
import { usePagedList } from '#/core/hooks/usePagedList';
import { goBack } from '#/core/navigation/navigate';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { loadRequests, recallGoods } from './loadRequests';
import { RequestList } from './RequestList';
import { ALL, type Side } from './sides';

const HINT = '请输入商品编号或商品关键字';

export function RequestSearch({ side }: { side: Side }) {
  const scroller = useRef<FlashListRef<ListedRequest>>(null);
  // The list starts disabled, so `refresh` with a text is what sets off the first load.
  const list = usePagedList<ListedRequest, string>({
    query: '',
    enabled: false,
    keyOf: ({ Id }) => Id,
    recall: recallGoods,
    load: (PageIndex, context) =>
      loadRequests({ TabStatus: ALL, RoleType: side.role, PageIndex, Keyword: context.query }, context),
  });

  function search(text: string) {
    // Returning before `refresh` keeps the last query and its rows, so a later reload repeats that
    // search.
    if (CommonUtils.isEmpty(text)) return ToastUtil.showText(HINT);
    // Before the first search there is no list to scroll, hence the `?.`.
    scroller.current?.scrollToOffset({ offset: 0, animated: false });
    list.refresh(text);
  }

  return (
    <Page>
      <CommonNavigationSearch
        placeholder={HINT}
        bgColor={CommonF7F8FC}
        autoFocus
        searchesOnReturn={false}
        backClick={goBack}
        searchClick={search}
      />
      {list.hasStarted && <RequestList ref={scroller} side={side} list={list} isSearch />}
    </Page>
  );
}
