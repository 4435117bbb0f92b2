import type { AreaScreens } from '#/core/navigation/routes';
import { PublishGameRoute } from './chooser/PublishGameRoute';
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
  QuickPublishSet,
  QuickPublishSetForm,
};
