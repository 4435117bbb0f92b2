import { useEffect } from 'react';
import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { OrderList } from '#/screens/orders/list/OrderList';
import type { OrderQuery } from '#/screens/orders/loading/loadOrders';
import { useOrderList } from '#/screens/orders/loading/useOrderList';
import type { Side } from '#/screens/orders/sides';

interface OrderPageProps {
  side: Side;
  /** Its `TabStatus`. */
  type: string;
  /** What the screen last asked for. Each new one makes the page of its tab load, and no other. */
  announcement: OrderQuery;
  toggles: CardToggles;
  isShown: boolean;
  /** A load has ended, well or badly. */
  onLoaded: (hasRows: boolean) => void;
}

export function OrderPage({ side, type, announcement, toggles, isShown, onLoaded }: OrderPageProps) {
  const list = useOrderList(side, 'tabbed');
  const { rows, status, isRefreshing, refreshUnlessRunning } = list;

  useEffect(() => {
    if (announcement.TabStatus === type) refreshUnlessRunning(announcement);
  }, [announcement, type, refreshUnlessRunning]);

  useEffect(() => {
    if (status !== 'loading' && !isRefreshing) onLoaded(rows.length > 0);
  }, [rows, status, isRefreshing, onLoaded]);

  return <OrderList list={list} toggles={toggles} isShown={isShown} />;
}
