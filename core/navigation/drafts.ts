import type { ScreenName } from '#/core/navigation/routes';

/** The screens that hold what a user has begun, and would lose with them. Each leaves the stack once its deed is done. */
const DRAFTS: readonly string[] = [
  'CashDesk',
  'OrdinaryOrderSure',
  'OrdinaryOrderSureModal',
  'NumChargeOrderSure',
  'ShippingOrderSure',
  'ShippingOrderSureNewModal',
  'ShopMallOrderSureModal',
  'PublishGameCoins',
  'PublishGameEquipments',
  'PublishGameAccount',
  'PublishAccountEquipmentFirstPage',
  'PublishAccountSecondPage',
  'PublishAccountThirdPage',
  'QuickPublishSetForm',
  'AdditionalInsurance',
  'EditForm',
  'OrderComment',
  'ServiceApply',
  'SubmitShipment',
  'TransferAccount',
  'RealNameFirstPage',
  'AccountUnblock',
  'ModifyRealNameAppeals',
  'PhoneAppeal',
  'PhoneAppealNew',
  'AdditionalBusinessCategory',
  'AddReceiveGoods',
  'EditReceiveGoods',
  'AddMemberShppingGoods',
  'AddCouponGoods',
  'EditGoods',
  'HostingSetup',
  // Accounts are published in a page from the web.
  'webView',
] satisfies ScreenName[];

export const holdsDraft = ({ name }: { name: string }) => DRAFTS.includes(name);
