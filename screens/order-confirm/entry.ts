import type { AreaScreens } from '#/core/navigation/routes';
import { ShopMallOrderSure } from './mall/ShopMallOrderSure';
import { OrdinaryOrderSure } from './ordinary/OrdinaryOrderSure';
import { ShippingOrderSure } from './ship/page/ShippingOrderSure';
import { ShippingOrderSureNew } from './ship/sheet/ShippingOrderSureNew';
import { NumChargeOrderSure } from './top-up/NumChargeOrderSure';

export const screens: AreaScreens<'order-confirm'> = {
  OrdinaryOrderSure,
  OrdinaryOrderSureModal: OrdinaryOrderSure,
  NumChargeOrderSure,
  ShopMallOrderSureModal: ShopMallOrderSure,
  ShippingOrderSureNewModal: ShippingOrderSureNew,
  ShippingOrderSure,
};
