import type { ScreenProps } from '#/core/navigation/routes';
import { SELLER } from './list/sides';
import { TabbedOrders } from './list/TabbedOrders';

export function GoodsSaleListController({ route }: ScreenProps<'GoodsSaleListController'>) {
  return <TabbedOrders side={SELLER} params={route.params} />;
}
