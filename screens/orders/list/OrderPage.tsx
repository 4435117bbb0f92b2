import type { CardPageProps } from '#/components/order/card/CardPager';
import { useTabPage } from '#/core/hooks/useTabPage';
import type { OrderQuery } from './loadOrders';
import { OrderList } from './OrderList';
import type { Side } from './sides';
import { useOrderList } from './useOrderList';

export function OrderPage({ side, toggles, ...page }: CardPageProps<OrderQuery> & { side: Side }) {
  const list = useOrderList(side, 'tabbed');
  useTabPage(list, page);
  return <OrderList list={list} toggles={toggles} isShown={page.isShown} />;
}
