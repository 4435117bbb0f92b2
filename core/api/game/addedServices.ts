import { get, postJson, service } from '#/core/api/service';

/** Something that the buyer can add to an order for a fee. */
export interface ValueAddedService {
  Id: string;
  BuyName?: string;
  BuyExplain?: string;
  /** The part of the fee that grows with the goods amount, in percent. */
  OrderMoneyPercent?: number;
  /** The fixed part. */
  FeeStandard?: number;
  /** 0 or missing is no bound. */
  UpperLimit?: number;
  LowerLimit?: number;
}

/** Something that a seller can offer with an account. */
export interface SellerService {
  Id: string;
  Name?: string;
  /** Its name for sellers. */
  SellName?: string;
  SellExplain?: string | null;
  IsEnable?: boolean | number;
}

export const addedServicesApi = service('game', {
  byIds: postJson<string[], ValueAddedService[] | null>(
    '/Api/AppreciationService/GetAppreciationServiceListByIds',
  ),
  list: get<{ parentId: string }, SellerService[] | null>('/Api/AppreciationService/List'),
  /** Whether accounts of a goods type can be transferred to the buyer. */
  allowsTransfer: get<{ goodsTypeId: string }, { transfer?: boolean } | null>(
    '/Api/TransactionType/IsTransferTransactions',
  ),
});
