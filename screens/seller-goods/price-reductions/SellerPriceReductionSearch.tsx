import { RequestSearch } from './list/RequestSearch';
import { SELLER } from './list/sides';

export function SellerPriceReductionSearch() {
  return <RequestSearch side={SELLER} />;
}
