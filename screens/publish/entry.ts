import type { AreaScreens } from '#/core/navigation/routes';
import { PublishGameCoins } from './coins/PublishGameCoins';
import { PublishGameEquipments } from './equipments/PublishGameEquipments';

export const screens: AreaScreens<'publish'> = { PublishGameCoins, PublishGameEquipments };
