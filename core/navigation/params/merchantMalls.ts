import type { RecycleGame } from '#/core/api/da/recycling';
import type { MallOffer, ReceiveOffer } from '#/core/api/goods/merchantOffers';
import type { MerchantType } from '#/core/api/merchant/merchantInfo';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { RouterData } from '#/core/navigation/params/sell';

/** What a merchant's list adds to each of its offers, and passes on with it. */
export interface OfferNames {
  /** The row's heading. */
  GameTitle: string;
  /** The game and its route. */
  GameQuFuName: string;
  /** The goods type and its child type. */
  GameGoodsName: string;
  GameId: string;
  Icon: string;
}

export interface MerchantMallsParams {
  ReceivingStoreManagement: undefined;
  AddReceiveGoods: undefined;
  EditReceiveGoods: { item: ReceiveOffer & OfferNames; MerchantType: MerchantType };
  NoReceiveSetting: {
    /** The game and its route, each name followed by "/". */
    quFuName: string;
    goodsTypeIdName: string;
    gameId: string;
    goodsTypeId: string;
    /** The child type, or "". */
    goodsTypeId_z: string;
  };
  ReceiveSetting: { item: ReceiveOffer & OfferNames };
  MemberShoppingMall: undefined;
  HostingSetup: { item: MallOffer & OfferNames };
  EditGoods: { item: MallOffer & OfferNames; MerchantType: MerchantType };
  AddMemberShppingGoods: undefined;
  CouponShoppingMall: undefined;
  AddCouponGoods: undefined;
  FastShipping: PublishRouteParams & { routerData: RouterData };
  ChooseRecycleGame: undefined;
  ChooseRecycleMerchant: { gameInfo: RecycleGame };
  /** From a user-to-user chat: its group and the marks of its two members. */
  RecycleRouteSelect: { groupId?: string; currentUserMark?: string; otherUserMark?: string };
}
