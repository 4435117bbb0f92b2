import { useState } from 'react';
import { Page } from '#/components/layout/Page';
import { CardPager } from '#/components/order/card/CardPager';
import { useAppEvent } from '#/core/events/useAppEvent';
import type { ScreenProps } from '#/core/navigation/routes';
import type { OrderQuery } from '#/screens/orders/list/loadOrders';
import { OrdersHeader } from '#/screens/orders/list/OrdersHeader';
import { ALL, BUYER, SELLER, type Side, tabStatusAt, useOrderReports } from '#/screens/orders/list/sides';
import { OrderPage } from './list/OrderPage';

export function GoodsBuyListController({ route }: ScreenProps<'GoodsBuyListController'>) {
  return <TabbedOrders side={BUYER} params={route.params} />;
}

export function GoodsSaleListController({ route }: ScreenProps<'GoodsSaleListController'>) {
  return <TabbedOrders side={SELLER} params={route.params} />;
}

function TabbedOrders({ side, params }: { side: Side; params?: { initialIndex?: number } }) {
  const [tab, setTab] = useState(tabStatusAt(side, params?.initialIndex));
  const [announcement, setAnnouncement] = useState<OrderQuery>({ TabStatus: tab, DealType: ALL });

  const announce = (TabStatus: string) => setAnnouncement(({ DealType }) => ({ TabStatus, DealType }));

  function showTab(next: string) {
    if (next === tab) return;
    setTab(next);
    announce(next);
  }

  // An open list is given parameters anew when a payment returns to it.
  const [followed, setFollowed] = useState(params);
  if (followed !== params) {
    setFollowed(params);
    if (params?.initialIndex !== undefined) showTab(tabStatusAt(side, params.initialIndex));
  }

  useOrderReports(side, () => announce(tab));
  useAppEvent('refreshOrderBuyList', () => side === BUYER && announce(ALL));

  return (
    <Page>
      <OrdersHeader
        side={side}
        dealType={announcement.DealType}
        onChoose={(DealType) => setAnnouncement({ TabStatus: tab, DealType })}
      />
      <CardPager
        tabs={side.tabs}
        value={tab}
        onChange={showTab}
        announcement={announcement}
        hasToggles={side === SELLER}
        renderPage={(page) => <OrderPage {...page} side={side} />}
      />
    </Page>
  );
}
