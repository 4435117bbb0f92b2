import type { AreaScreens } from '#/core/navigation/routes';
import { BuyerOrderDetial } from './detail/BuyerOrderDetial';

export const screens: AreaScreens<'order-detail'> = {
  BuyerOrderDetial,
};
