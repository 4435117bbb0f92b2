import { useState } from 'react';
import { Page } from '#/components/layout/Page';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { TabStrip } from '#/components/tabs/TabStrip';
import { SINGLE_SCREEN_LOOK } from '#/components/tabs/tabLooks';
import { CommonWhite } from '#/core/constants/colors';
import { OrderList } from './OrderList';
import { OrdersHeader } from './OrdersHeader';
import { ALL, SELLER, type Side, tabStatusAt } from './sides';
import { useOrderList } from './useOrderList';

/** One list for all tabs and filters. No screen leads here: the app uses `TabbedOrders`. */
export function SingleScreenOrders({ side, initialIndex }: { side: Side; initialIndex?: number }) {
  const [toggles, setToggles] = useState(BOTH_OFF);
  const first = { TabStatus: tabStatusAt(side, initialIndex), DealType: ALL };
  const list = useOrderList(side, 'singleScreen', first);
  const { query, refresh } = list;

  return (
    <Page>
      <OrdersHeader
        side={side}
        dealType={query.DealType}
        openBackground={CommonWhite}
        onChoose={(DealType) => refresh({ ...query, DealType })}
      />
      <TabStrip
        {...SINGLE_SCREEN_LOOK}
        tabs={side.tabs}
        value={query.TabStatus}
        onChange={(TabStatus) => TabStatus !== query.TabStatus && refresh({ ...query, TabStatus })}
      />
      {side === SELLER && list.rows.length > 0 && <CardToggleRow value={toggles} onChange={setToggles} />}
      <OrderList list={list} toggles={toggles} />
    </Page>
  );
}
