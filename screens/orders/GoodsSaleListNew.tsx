import type { ScreenProps } from '#/core/navigation/routes';
import { SingleScreenOrders } from './list/SingleScreenOrders';
import { SELLER } from './list/sides';

export function GoodsSaleListNew({ route }: ScreenProps<'GoodsSaleListNew'>) {
  return <SingleScreenOrders side={SELLER} initialIndex={route.params?.initialIndex} />;
}
