import type { ScreenName } from '#/core/navigation/routes';
import { isRecord } from '#/core/text/json';

/** The page of the mobile site on which accounts are published and edited. */
export const ACCOUNT_FORM = 'publish_account_form';

/**
 * The screens that hold what a user has begun, and would lose with them. Each leaves the stack once its deed is done, or
 * stays and tells `useIsDone`.
 */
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
  'AddReceiveGoods',
  'EditReceiveGoods',
  'AddMemberShppingGoods',
  'AddCouponGoods',
  'EditGoods',
  'HostingSetup',
  'ApplyMechant',
  'AdditionalBusinessCategory',
  'MerchantExit',
] satisfies ScreenName[];

export function holdsDraft({ name, params }: { name: string; params?: object }) {
  const { isDone, url } = isRecord(params) ? params : {};
  return (DRAFTS.includes(name) && !isDone) || (name === 'webView' && String(url).includes(ACCOUNT_FORM));
}
