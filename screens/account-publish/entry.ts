/*
 * Registers the four pages of the `account-publish` area under their route names. Each page goes
 * through `startingOver` before the navigation gets it, so a page that is added here needs the
 * same wrapper to behave like the others.
 */
import type { AreaScreens } from '#/core/navigation/routes';
import { PublishAccountSecondPage } from './account-step/PublishAccountSecondPage';
import { PublishAccountEquipmentFirstPage } from './goods-step/PublishAccountEquipmentFirstPage';
import { PublishGameAccount } from './one-page/PublishGameAccount';
import { startingOver } from './parts/startingOver';
import { PublishAccountThirdPage } from './trade-step/PublishAccountThirdPage';

export const screens: AreaScreens<'account-publish'> = {
  PublishAccountEquipmentFirstPage: startingOver(PublishAccountEquipmentFirstPage),
  PublishAccountSecondPage: startingOver(PublishAccountSecondPage),
  PublishAccountThirdPage: startingOver(PublishAccountThirdPage),
  PublishGameAccount: startingOver(PublishGameAccount),
};
