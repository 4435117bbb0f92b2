import type { AreaScreens } from '#/core/navigation/routes';
import { PublishGameRoute } from './chooser/PublishGameRoute';
import { PublishGameCoins } from './coins/PublishGameCoins';
import { PublishGameEquipments } from './equipments/PublishGameEquipments';
import { SellGameList } from './games/SellGameList';
import { SellGameSearch } from './games/SellGameSearch';
import { PublishHistoryList } from './history/PublishHistoryList';
import { QuickPublishSet } from './presets/QuickPublishSet';
import { QuickPublishSetForm } from './presets/QuickPublishSetForm';

export const screens: AreaScreens<'sell'> = {
  Sell: SellGameList,
  PublishGameRoute,
  SellGameSearch,
  PublishHistoryList,
  PublishGameCoins,
  PublishGameEquipments,
  QuickPublishSet,
  QuickPublishSetForm,
};
