import type { AreaScreens } from '#/core/navigation/routes';
import { FeeCalculation } from './fees/FeeCalculation';
import { PriceReductionDetail } from './price-reductions/detail/PriceReductionDetail';
import { BuyerPriceReductionSearch, SellerPriceReductionSearch } from './price-reductions/RequestSearch';
import {
  BuyerPriceReductionContainer,
  SellerPriceReductionContainer,
} from './price-reductions/TabbedRequests';
import { GoodsPublishListController } from './published/GoodsPublishListController';
import { GoodsPublishListNew } from './published/GoodsPublishListNew';
import { GoodsPublishSearchList } from './published/GoodsPublishSearchList';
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
