import type { AreaScreens } from '#/core/navigation/routes';
import { PublishAccountEquipmentFirstPage } from './goods-step/PublishAccountEquipmentFirstPage';

export const screens: AreaScreens<'account-publish'> = { PublishAccountEquipmentFirstPage };
