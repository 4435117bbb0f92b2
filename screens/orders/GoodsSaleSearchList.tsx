import { OrderSearch } from './list/OrderSearch';
import { SELLER } from './list/sides';

export function GoodsSaleSearchList() {
  return <OrderSearch side={SELLER} />;
}
