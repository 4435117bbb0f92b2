import { get, postJson, service } from '#/core/api/service';

export enum ChargeType {
  Sale = 0,
  SellerDelivery = 1,
  Transfer = 8,
  SellerDirect = 9,
}

/** What a seller may add to a sale, as the fee service counts it. */
export enum SaleService {
  None = '0',
  SafeGuard = '13',
  AssignedBuyer = '14',
  Deposit = '17',
}

/** As the service that lists it wrote it. */
type ListedId = string | number;

interface FeeQuery {
  LastId: ListedId;
  GameGoodsTypeId: ListedId;
  AddedServiceType: ListedId[];
  OrderMoney: number | string;
}

/** What a seller pays for. */
export type SaleCharge = Exclude<ChargeType, ChargeType.Transfer>;

/** The transfer of an account spells the kind of charge its own way. A listed order type is one too. */
export type ServiceFeeQuery = FeeQuery & ({ chargeType: ChargeType.Transfer } | { ChargeType: ListedId });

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
