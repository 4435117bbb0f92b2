import type { AreaScreens } from '#/core/navigation/routes';
import { PublishAccountSecondPage } from './account-step/PublishAccountSecondPage';
import { PublishAccountEquipmentFirstPage } from './goods-step/PublishAccountEquipmentFirstPage';
import { PublishGameAccount } from './one-page/PublishGameAccount';
import { PublishAccountThirdPage } from './trade-step/PublishAccountThirdPage';

export const screens: AreaScreens<'account-publish'> = {
  PublishAccountEquipmentFirstPage,
  PublishAccountThirdPage,
  PublishGameAccount,
  PublishAccountSecondPage,
};
