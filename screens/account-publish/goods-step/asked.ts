import { GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import type { PublishShop } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';

type Choice = Pick<WizardChoice, 'dealType' | 'goodsTypeProperty' | 'isEdit'>;

// The services send deal types as numbers or as strings.

export const isAccountDeal = (dealType: number | string | undefined) =>
  Number(dealType) === OrderDealType.Account;

const isHandedOverBySeller = ({ dealType }: Choice) => Number(dealType) === OrderDealType.SellerDelivery;

/**
 * Whether the goods are published as an account. An account that the seller hands over directly is published like other
 * goods.
 */
export const isPublishedAsAccount = (choice: Choice) =>
  isAccountProperty(choice.goodsTypeProperty) && !isHandedOverBySeller(choice);

export const isEquipment = ({ goodsTypeProperty }: Choice) =>
  goodsTypeProperty === GoodsTypeProperty.Equipment;

/** Whether the seller enters a description. Without one, the title may be longer. */
export const hasDescription = (choice: Choice) => !isAccountDeal(choice.dealType) && !isEquipment(choice);

/** Whether the seller enters a count. An account is sold once, and automatic delivery keeps its own count. */
export const hasCount = (choice: Choice, { IsAutoSend }: PublishShop) =>
  !isPublishedAsAccount(choice) &&
  (isAccountProperty(choice.goodsTypeProperty) || !(choice.isEdit && IsAutoSend));
