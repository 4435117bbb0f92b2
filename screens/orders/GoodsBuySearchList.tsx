import { OrderSearch } from './list/OrderSearch';
import { BUYER } from './list/sides';

export function GoodsBuySearchList() {
  return <OrderSearch side={BUYER} />;
}
