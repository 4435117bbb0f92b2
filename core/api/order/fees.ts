import { get, postJson, service } from '#/core/api/service';

export enum ChargeType {
  Transfer = 8,
}

export interface ServiceFeeQuery {
  chargeType: ChargeType;
  LastId: string;
  GameGoodsTypeId: string;
  AddedServiceType: string[];
  OrderMoney: number;
}

/** The `SxfType` of a fee in percent of the amount. Any other is a fixed sum. */
export const PERCENT_FEE = 0;

/** What it costs to have customer service receive the goods. */
export interface CollectionFeeRule {
  /** The least amount for which it is done. */
  MoneyLimit: number;
  SxfType: number;
  SxfMoney: number;
}

type CollectionQuery = { goodsTypeId: string; dealType: number };

export const feesApi = service('order', {
  fee: postJson<ServiceFeeQuery, { Fee?: number } | null>('/Api/ServiceFee/GetFee'),
  isCollection: get<CollectionQuery, boolean>('/Api/GameCollGoods/IsCollection'),
  collectionRule: get<CollectionQuery, CollectionFeeRule | null>('/Api/GameCollGoods/GetModel'),
});
