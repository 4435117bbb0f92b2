export interface MerchantMallsParams {
  ReceivingStoreManagement: undefined;
  AddReceiveGoods: undefined;
  EditReceiveGoods: undefined;
  NoReceiveSetting: {
    quFuName: string;
    goodsTypeIdName: string;
    gameId: string;
    goodsTypeId: string;
    goodsTypeId_z: string;
  };
  ReceiveSetting: undefined;
  MemberShoppingMall: undefined;
  HostingSetup: undefined;
  EditGoods: undefined;
  AddMemberShppingGoods: undefined;
  FastShipping: undefined;
  ChooseRecycleGame: undefined;
  ChooseRecycleMerchant: undefined;
  RecycleRouteSelect: undefined;
}
