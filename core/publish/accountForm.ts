import { FormObjectType } from '#/core/api/form/codes';
import { OrderDealType } from '#/core/api/order/codes';

/** The form in which a seller states the game account of the goods. Presets are kept apart by it too. */
export const accountFormOf = (dealType: OrderDealType) =>
  dealType === OrderDealType.SellerDelivery || dealType === OrderDealType.Mall
    ? FormObjectType.SellerAccount
    : FormObjectType.Account;
