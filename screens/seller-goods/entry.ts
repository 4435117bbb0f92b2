import type { AreaScreens } from '#/core/navigation/routes';
import { FeeCalculation } from './fees/FeeCalculation';
import { PriceReductionDetail } from './price-reductions/detail/PriceReductionDetail';
import {
  BuyerPriceReductionSearch,
  SellerPriceReductionSearch,
} from './price-reductions/search/RequestSearch';
import {
  BuyerPriceReductionContainer,
  SellerPriceReductionContainer,
} from './price-reductions/tabbed/TabbedRequests';

export const screens: AreaScreens<'seller-goods'> = {
  BuyerPriceReductionContainer,
  BuyerPriceReductionSearch,
  FeeCalculation,
  PriceReductionDetail,
  SellerPriceReductionContainer,
  SellerPriceReductionSearch,
};
