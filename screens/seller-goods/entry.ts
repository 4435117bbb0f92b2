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
import { GoodsPublishSearchList } from './published/search/GoodsPublishSearchList';
import { GoodsPublishListNew } from './published/single-screen/GoodsPublishListNew';
import { GoodsPublishListController } from './published/tabbed/GoodsPublishListController';
import { CheckingView } from './published/under-review/CheckingView';

export const screens: AreaScreens<'seller-goods'> = {
  BuyerPriceReductionContainer,
  BuyerPriceReductionSearch,
  CheckingView,
  FeeCalculation,
  GoodsPublishListController,
  GoodsPublishListNew,
  GoodsPublishSearchList,
  PriceReductionDetail,
  SellerPriceReductionContainer,
  SellerPriceReductionSearch,
};
