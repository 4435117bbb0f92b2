import type { AreaScreens } from '#/core/navigation/routes';
import { PublishAccountSecondPage } from './account-step/PublishAccountSecondPage';
import { PublishAccountEquipmentFirstPage } from './goods-step/PublishAccountEquipmentFirstPage';
import { PublishGameAccount } from './one-page/PublishGameAccount';

export const screens: AreaScreens<'account-publish'> = {
  PublishAccountEquipmentFirstPage,
  PublishGameAccount,
  PublishAccountSecondPage,
};
