import type { CardPageProps } from '#/components/order/card/CardPager';
import { useTabPage } from '#/core/hooks/useTabPage';
import type { OrderQuery } from '#/screens/orders/list/loadOrders';
import { OrderList } from '#/screens/orders/list/OrderList';
import type { Side } from '#/screens/orders/list/sides';
import { useOrderList } from '#/screens/orders/list/useOrderList';

export function OrderPage({ side, toggles, ...page }: CardPageProps<OrderQuery> & { side: Side }) {
  const list = useOrderList(side, 'tabbed');
  useTabPage(list, page);
  return <OrderList list={list} toggles={toggles} isShown={page.isShown} />;
}
