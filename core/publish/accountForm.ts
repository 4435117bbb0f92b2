import { FormObjectType } from '#/core/api/form/codes';
import { OrderDealType } from '#/core/api/order/codes';

/** The form in which a seller states the game account of the goods. Each of these forms has its own presets. */
export const accountFormOf = (dealType: OrderDealType) =>
  dealType === OrderDealType.SellerDelivery || dealType === OrderDealType.Mall
    ? FormObjectType.SellerAccount
    : FormObjectType.Account;
