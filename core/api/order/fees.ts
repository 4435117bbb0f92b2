import { get, postJson, service } from '#/core/api/service';

export enum ChargeType {
  Sale = 0,
  SellerDelivery = 1,
  Transfer = 8,
  SellerDirect = 9,
}

/** What a seller may add to a sale, in the fee service's codes. */
export enum SaleService {
  None = '0',
  SafeGuard = '13',
  AssignedBuyer = '14',
  Deposit = '17',
}

/** An id, sent as the service has listed it: as a text or as a number. */
type ListedId = string | number;

interface FeeQuery {
  LastId: ListedId;
  GameGoodsTypeId: ListedId;
  AddedServiceType: ListedId[];
  OrderMoney: number | string;
}

/** The charges that a seller pays. */
export type SaleCharge = Exclude<ChargeType, ChargeType.Transfer>;

/**
 * When an account is transferred, the parameter is spelled `chargeType`. `ChargeType` can also be the id of a listed
 * order type.
 */
export type ServiceFeeQuery = FeeQuery & ({ chargeType: ChargeType.Transfer } | { ChargeType: ListedId });

/** The `SxfType` of a fee in percent of the amount. Any other is a fixed sum. */
export const PERCENT_FEE = 0;

/** What it costs to have customer service receive the goods. */
export interface CollectionFeeRule {
  /** The lowest order amount for which customer service does this. */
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
