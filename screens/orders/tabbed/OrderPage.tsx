import { useEffect } from 'react';
import type { CardToggles } from '../list/CardToggleRow';
import { OrderList } from '../list/OrderList';
import type { OrderQuery } from '../loading/loadOrders';
import { useOrderList } from '../loading/useOrderList';
import type { Side } from '../sides';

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
