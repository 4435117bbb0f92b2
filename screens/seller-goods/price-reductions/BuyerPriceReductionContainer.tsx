import { BUYER } from './list/sides';
import { TabbedRequests } from './list/TabbedRequests';

export function BuyerPriceReductionContainer() {
  return <TabbedRequests side={BUYER} />;
}
