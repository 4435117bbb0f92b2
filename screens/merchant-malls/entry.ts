import type { AreaScreens } from '#/core/navigation/routes';
import { FastShipping } from './fast-shipping/FastShipping';
import { AddCouponGoods } from './offer-form/AddCouponGoods';
import { AddMemberShppingGoods } from './offer-form/AddMemberShppingGoods';
import { AddReceiveGoods } from './offer-form/AddReceiveGoods';
import { EditGoods } from './offer-form/EditGoods';
import { EditReceiveGoods } from './offer-form/EditReceiveGoods';
import { CouponShoppingMall } from './offers/CouponShoppingMall';
import { MemberShoppingMall } from './offers/MemberShoppingMall';
import { ReceivingStoreManagement } from './offers/ReceivingStoreManagement';
import { NoReceiveSetting } from './receive-settings/NoReceiveSetting';
import { ReceiveSetting } from './receive-settings/ReceiveSetting';
import { RecycleRouteSelect } from './recycle-route/RecycleRouteSelect';
import { ChooseRecycleGame } from './recycling/ChooseRecycleGame';
import { ChooseRecycleMerchant } from './recycling/ChooseRecycleMerchant';
import { HostingSetup } from './trusteeship/HostingSetup';

export const screens: AreaScreens<'merchant-malls'> = {
  ReceivingStoreManagement,
  MemberShoppingMall,
  CouponShoppingMall,
  HostingSetup,
  AddReceiveGoods,
  EditReceiveGoods,
  EditGoods,
  AddMemberShppingGoods,
  AddCouponGoods,
  NoReceiveSetting,
  ReceiveSetting,
  FastShipping,
  ChooseRecycleGame,
  ChooseRecycleMerchant,
  RecycleRouteSelect,
};
