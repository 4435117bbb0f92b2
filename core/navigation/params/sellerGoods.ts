import type { ListedRequest } from '#/core/orders/priceReductions';

export interface SellerGoodsParams {
  CheckingView: undefined;
  GoodsPublishListNew: { initialIndex?: number; fromType?: string };
  GoodsPublishListController: { initialIndex?: number; fromType?: string };
  GoodsPublishSearchList: undefined;
  SellerPriceReductionContainer: { defaultSelect?: number };
  SellerPriceReductionSearch: undefined;
  BuyerPriceReductionContainer: undefined;
  BuyerPriceReductionSearch: undefined;
  PriceReductionDetail: { id: string; detail?: ListedRequest };
  FeeCalculation: undefined;
}
