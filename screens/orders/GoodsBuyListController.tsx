import type { ScreenProps } from '#/core/navigation/routes';
import { BUYER } from './list/sides';
import { TabbedOrders } from './list/TabbedOrders';

export function GoodsBuyListController({ route }: ScreenProps<'GoodsBuyListController'>) {
  return <TabbedOrders side={BUYER} params={route.params} />;
}
