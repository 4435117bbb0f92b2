import type { AreaScreens } from '#/core/navigation/routes';
import { OrdinaryOrderSure } from './ordinary/OrdinaryOrderSure';

export const screens: AreaScreens<'order-confirm'> = {
  OrdinaryOrderSure,
  OrdinaryOrderSureModal: OrdinaryOrderSure,
};
