import { get, service } from '#/core/api/service';

/** One way to trade goods of a type. */
export interface DealTypeOption {
  /** An `OrderDealType`, as a text. */
  Id: string;
  GameName: string;
  GameNameSpell?: string;
  /** "1" when it is recommended. */
  ReConnamd?: string;
}

/** One of the order types by which the fees of a goods type differ. */
export interface OrderTypeOption {
  Id: number | string;
  Name: string;
}

export const dealTypesApi = service('game', {
  sellList: get<{ gameId: string; gameShopTypeId: string }, DealTypeOption[]>(
    '/Api/TransactionType/GetGameSellType',
  ),
  orderTypes: get<{ GoodsTypeId: string }, OrderTypeOption[]>('/Api/TransactionType/List'),
});
