import { RequestSearch } from './list/RequestSearch';
import { BUYER } from './list/sides';

export function BuyerPriceReductionSearch() {
  return <RequestSearch side={BUYER} />;
}
