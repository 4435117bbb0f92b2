export interface SellerGoodsParams {
  CheckingView: undefined;
  GoodsPublishListNew: undefined;
  GoodsPublishListController: { initialIndex?: number; fromType?: string };
  GoodsPublishSearchList: undefined;
  SellerPriceReductionContainer: { defaultSelect?: number };
  SellerPriceReductionSearch: undefined;
  BuyerPriceReductionContainer: undefined;
  BuyerPriceReductionSearch: undefined;
  PriceReductionDetail: undefined;
  FeeCalculation: undefined;
}
