import type { ScreenProps } from '#/core/navigation/routes';
import { SingleScreenOrders } from './list/SingleScreenOrders';
import { BUYER } from './list/sides';

export function GoodsBuyListNew({ route }: ScreenProps<'GoodsBuyListNew'>) {
  return <SingleScreenOrders side={BUYER} initialIndex={route.params?.initialIndex} />;
}
