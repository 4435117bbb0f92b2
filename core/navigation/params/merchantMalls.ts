import type { PublishRouteParams, RouterData } from '#/core/navigation/params/sell';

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
  CouponShoppingMall: undefined;
  AddCouponGoods: undefined;
  FastShipping: PublishRouteParams & { routerData: RouterData };
  ChooseRecycleGame: undefined;
  ChooseRecycleMerchant: undefined;
  /** From a user-to-user chat: its group and the marks of its two members. */
  RecycleRouteSelect: { groupId?: string; currentUserMark?: string; otherUserMark?: string };
}
