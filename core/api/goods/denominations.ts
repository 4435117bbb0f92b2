import { get, postJson, service } from '#/core/api/service';

/** One amount of top-up that can be bought. */
export interface ChargeDenomination {
  ShopNumber: string;
  Title: string;
  Price: number;
  OriginalPrice?: number;
  /** The pieces available. */
  PublicCount?: number;
}

export const denominationsApi = service('goods', {
  /** The seller's goods of the same type, including the goods asked about. */
  ofShop: get<{ shopNumber: string }, ChargeDenomination[]>('/Api/Goods/GoodsOther/FShop'),
  /** The renewals on offer for the accounts that a first-charge goods item delivered. */
  list: get<{ shopNumber: string }, ChargeDenomination[]>('/Api/MGShop/GetChargeDenominationList'),
  /** Answers in the order of the goods numbers. */
  batch: postJson<{ Ids: string[] }, { Id: string; ContinuChargeList?: ChargeDenomination[] }[]>(
    '/Api/MGShop/BatchGetChargeDenominationList',
  ),
});
