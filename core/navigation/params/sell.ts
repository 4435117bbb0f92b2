interface PublishRouteParams {
  dealType?: number;
  gameId?: string;
  lastId?: string;
  goodsTypeId?: string;
  childGoodsTypeId?: string;
  quickPublishId?: string;
  isEdit?: boolean;
  shopNo?: string;
}

export interface SellParams {
  QuickPublishSet: undefined;
  QuickPublishSetForm: undefined;
  Sell: { fromType?: string };
  PublishGameRoute: { gameInfo: { Id: string; Name: string; Icon?: string } };
  PublishGameCoins: PublishRouteParams;
  PublishGameEquipments: PublishRouteParams;
  SellGameSearch: undefined;
  PublishHistoryList: undefined;
}
