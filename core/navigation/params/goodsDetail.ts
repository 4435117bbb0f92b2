export interface GoodsDetailParams {
  GoodsDetail: { ShopNumber: string };
  SimilarShops: {
    shopNumber: string;
    dellNum?: number;
    img?: string;
    name?: string;
    contet?: string;
    imgUrl?: string;
  };
  Error: undefined;
  FirstChargeVerification: { account?: string };
  ChooseFirstChargeGame: undefined;
}
