import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { type TabPageProps, useTabPage } from '#/core/hooks/useTabPage';
import type { OrderQuery } from '#/screens/orders/list/loadOrders';
import { OrderList } from '#/screens/orders/list/OrderList';
import type { Side } from '#/screens/orders/list/sides';
import { useOrderList } from '#/screens/orders/list/useOrderList';

interface OrderPageProps extends TabPageProps<OrderQuery> {
  side: Side;
  toggles: CardToggles;
}

export function OrderPage({ side, toggles, ...page }: OrderPageProps) {
  const list = useOrderList(side, 'tabbed');
  useTabPage(list, page);
  return <OrderList list={list} toggles={toggles} isShown={page.isShown} />;
}
