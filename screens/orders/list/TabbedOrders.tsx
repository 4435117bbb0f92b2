import { useState } from 'react';
import { Page } from '#/components/layout/Page';
import { CardPager } from '#/components/order/card/CardPager';
import type { OrderQuery } from './loadOrders';
import { OrderPage } from './OrderPage';
import { OrdersHeader } from './OrdersHeader';
import { ALL, SELLER, type Side, tabStatusAt } from './sides';

export function TabbedOrders({ side, params }: { side: Side; params?: { initialIndex?: number } }) {
  const [announcement, setAnnouncement] = useState<OrderQuery>({
    TabStatus: tabStatusAt(side, params?.initialIndex),
    DealType: ALL,
  });
  const { TabStatus: tab, DealType: dealType } = announcement;
  const showTab = (TabStatus: string) =>
    TabStatus !== tab && setAnnouncement({ TabStatus, DealType: dealType });

  // A payment that returns to an open list gives it new parameters.
  const [followed, setFollowed] = useState(params);
  if (followed !== params) {
    setFollowed(params);
    if (params?.initialIndex !== undefined) showTab(tabStatusAt(side, params.initialIndex));
  }

  return (
    <Page>
      <OrdersHeader
        side={side}
        dealType={dealType}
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
