import type { AreaScreens } from '#/core/navigation/routes';
import { FeeCalculation } from './fees/FeeCalculation';
import { BuyerPriceReductionContainer } from './price-reductions/BuyerPriceReductionContainer';
import { BuyerPriceReductionSearch } from './price-reductions/BuyerPriceReductionSearch';
import { PriceReductionDetail } from './price-reductions/detail/PriceReductionDetail';
import { SellerPriceReductionContainer } from './price-reductions/SellerPriceReductionContainer';
import { SellerPriceReductionSearch } from './price-reductions/SellerPriceReductionSearch';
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
