import type { FirstChargeMatch } from '#/core/api/order/firstCharge';

export interface GoodsDetailParams {
  GoodsDetail: { ShopNumber: string };
  SimilarShops: {
    shopNumber: string;
    /** The seller's number of deals, avatar and name. */
    dellNum?: number;
    img?: string;
    name?: string;
    /** The description and the thumbnail of a share. */
    contet?: string;
    imgUrl?: string;
  };
  Error: undefined;
  FirstChargeVerification: { account?: string };
  ChooseFirstChargeGame: { account: string; chargeIds: FirstChargeMatch[] };
}
