/*
 * Shows the seller's published goods in tabs, one page for each, under a header that filters by
 * deal type. The screen loads nothing itself. It keeps one query, the announcement, and hands it
 * to `CardPager`, whose pages do the listing. Choosing a tab, choosing a filter and the refresh
 * event all go through `announce`.
 */
import { useState } from 'react';
import { Page } from '#/components/layout/Page';
import { CardPager } from '#/components/order/card/CardPager';
import { useAppEvent } from '#/core/events/useAppEvent';
import type { ScreenProps } from '#/core/navigation/routes';
import { ALL, PUBLISH_LIST_TABS, tabStatusAt } from '#/screens/seller-goods/published/list/filters';
import type { GoodsQuery } from '#/screens/seller-goods/published/list/loadGoods';
import { PublishedHeader } from '#/screens/seller-goods/published/list/PublishedHeader';
import { GoodsPublishList } from './list/GoodsPublishList';

export function GoodsPublishListController({ route }: ScreenProps<'GoodsPublishListController'>) {
  // Keep the first parameters. A form that returns here sets others, which don't say how the screen was opened.
  const [{ initialIndex, fromType }] = useState(route.params ?? {});
  const [announcement, setAnnouncement] = useState<GoodsQuery>({
    TabStatus: tabStatusAt(initialIndex),
    DealType: ALL,
    Keyword: '',
  });

  const tab = announcement.TabStatus;
  // Makes a new object even when nothing changes. With the old one React would see no change of
  // state, and a plain refresh would not reach the pages. Building on `last` keeps the parts of
  // the query that a change doesn't name.
  const announce = (change?: Partial<GoodsQuery>) => setAnnouncement((last) => ({ ...last, ...change }));
  useAppEvent('NeedRefreshPublishList', () => announce());

  return (
    <Page>
      <PublishedHeader
        dealType={announcement.DealType}
        onChoose={(DealType) => announce({ DealType })}
        endsFlow={fromType === '1'}
      />
      <CardPager
        tabs={PUBLISH_LIST_TABS}
        value={tab}
        onChange={(TabStatus) => TabStatus !== tab && announce({ TabStatus })}
        announcement={announcement}
        renderPage={(page) => <GoodsPublishList {...page} />}
      />
    </Page>
  );
}
