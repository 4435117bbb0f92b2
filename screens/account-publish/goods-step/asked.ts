import { GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import type { PublishShop } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';

type Choice = Pick<WizardChoice, 'dealType' | 'goodsTypeProperty' | 'isEdit'>;

// A service gives deal types as numbers or as texts.

export const isAccountDeal = (dealType: number | string | undefined) =>
  Number(dealType) === OrderDealType.Account;

const isHandedOverBySeller = ({ dealType }: Choice) => Number(dealType) === OrderDealType.SellerDelivery;

/** An account that a seller hands over directly is published as other goods are. */
export const isAccountItself = (choice: Choice) =>
  isAccountProperty(choice.goodsTypeProperty) && !isHandedOverBySeller(choice);

export const isEquipment = ({ goodsTypeProperty }: Choice) =>
  goodsTypeProperty === GoodsTypeProperty.Equipment;

/** Goods without a description have the more room for a title. */
export const hasDescription = (choice: Choice) => !isAccountDeal(choice.dealType) && !isEquipment(choice);

/** There is but one of an account, and a delivery by the platform keeps its own count. */
export const hasCount = (choice: Choice, { IsAutoSend }: PublishShop) =>
  !isAccountItself(choice) && (isAccountProperty(choice.goodsTypeProperty) || !(choice.isEdit && IsAutoSend));
