/*
 * Shows published goods in one list that is loaded anew for each tab or deal type. The query lives
 * in the list state from `usePublishedList`, not in this screen: header and tabs read their
 * selection from it and change it through `refresh`. The toggles are separate and go straight to
 * the list's cards.
 */
import { useState } from 'react';
import { Page } from '#/components/layout/Page';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { TabStrip } from '#/components/tabs/TabStrip';
import { SINGLE_SCREEN_LOOK } from '#/components/tabs/tabLooks';
import { useAppEvent } from '#/core/events/useAppEvent';
import type { ScreenProps } from '#/core/navigation/routes';
import { ALL, PUBLISH_LIST_TABS, tabStatusAt } from '#/screens/seller-goods/published/list/filters';
import { SINGLE_SCREEN } from '#/screens/seller-goods/published/list/listBehaviour';
import { PublishedGoodsList } from '#/screens/seller-goods/published/list/PublishedGoodsList';
import { PublishedHeader } from '#/screens/seller-goods/published/list/PublishedHeader';
import { usePublishedList } from '#/screens/seller-goods/published/list/usePublishedList';

/** One list for all tabs and filters. Despite the names, `GoodsPublishListController` is the screen in use. */
export function GoodsPublishListNew({ route: { params } }: ScreenProps<'GoodsPublishListNew'>) {
  const [toggles, setToggles] = useState(BOTH_OFF);
  // Starts from the tab that the route names, with all deal types and no keyword.
  const first = { TabStatus: tabStatusAt(params?.initialIndex), DealType: ALL, Keyword: '' };
  const state = usePublishedList(SINGLE_SCREEN, first);
  // A choice spreads `query` and replaces one field, so a new deal type keeps the tab and a new
  // tab keeps the deal type.
  const { query, refresh } = state.list;
  // Names no query, unlike the calls below, since the event changes neither the tab nor the
  // filter.
  useAppEvent('NeedRefreshPublishList', () => refresh());

  return (
    <Page>
      <PublishedHeader
        dealType={query.DealType}
        onChoose={(DealType) => refresh({ ...query, DealType })}
        endsFlow={params?.fromType === '1'}
      />
      <TabStrip
        {...SINGLE_SCREEN_LOOK}
        tabs={PUBLISH_LIST_TABS}
        value={query.TabStatus}
        onChange={(TabStatus) => TabStatus !== query.TabStatus && refresh({ ...query, TabStatus })}
      />
      <CardToggleRow value={toggles} onChange={setToggles} />
      <PublishedGoodsList state={state} toggles={toggles} />
    </Page>
  );
}
