import { useEffect, useState } from 'react';
import { Page } from '#/components/layout/Page';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { TabStrip } from '#/components/tabs/TabStrip';
import { SINGLE_SCREEN_LOOK } from '#/components/tabs/tabLooks';
import { CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { OrderList } from '#/screens/orders/list/OrderList';
import { OrdersHeader } from '#/screens/orders/list/OrdersHeader';
import { ALL, BUYER, SELLER, type Side, tabStatusAt } from '#/screens/orders/list/sides';
import { useOrderList } from '#/screens/orders/list/useOrderList';

export function GoodsBuyListNew({ route }: ScreenProps<'GoodsBuyListNew'>) {
  return <SingleScreenOrders side={BUYER} initialIndex={route.params?.initialIndex} />;
}

export function GoodsSaleListNew({ route }: ScreenProps<'GoodsSaleListNew'>) {
  return <SingleScreenOrders side={SELLER} initialIndex={route.params?.initialIndex} />;
}

/** The older form of the order lists: one list, which every tab and filter loads anew. */
function SingleScreenOrders({ side, initialIndex }: { side: Side; initialIndex?: number }) {
  const [query, setQuery] = useState({ TabStatus: tabStatusAt(side, initialIndex), DealType: ALL });
  const [toggles, setToggles] = useState(BOTH_OFF);
  const list = useOrderList(side, 'singleScreen');
  const { refreshData } = list;

  useEffect(() => void refreshData(query), [query, refreshData]);

  return (
    <Page>
      <OrdersHeader
        side={side}
        dealType={query.DealType}
        openBackground={CommonWhite}
        onChoose={(DealType) => setQuery({ ...query, DealType })}
      />
      <TabStrip
        {...SINGLE_SCREEN_LOOK}
        tabs={side.tabs}
        value={query.TabStatus}
        onChange={(TabStatus) => TabStatus !== query.TabStatus && setQuery({ ...query, TabStatus })}
      />
      {side === SELLER && list.rows.length > 0 && <CardToggleRow value={toggles} onChange={setToggles} />}
      <OrderList list={list} toggles={toggles} />
    </Page>
  );
}
