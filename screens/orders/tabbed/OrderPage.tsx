import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { type TabPageProps, useTabPage } from '#/core/hooks/useTabPage';
import { OrderList } from '#/screens/orders/list/OrderList';
import type { OrderQuery } from '#/screens/orders/loading/loadOrders';
import { useOrderList } from '#/screens/orders/loading/useOrderList';
import type { Side } from '#/screens/orders/sides';

interface OrderPageProps extends TabPageProps<OrderQuery> {
  side: Side;
  toggles: CardToggles;
}

export function OrderPage({ side, toggles, ...page }: OrderPageProps) {
  const list = useOrderList(side, 'tabbed');
  useTabPage(list, page);
  return <OrderList list={list} toggles={toggles} isShown={page.isShown} />;
}
