import type { AreaScreens } from '#/core/navigation/routes';
import { ShopAttributeSelectView } from './attribute-sheet/ShopAttributeSelectView';
import { BuyGameSearch } from './game-search/BuyGameSearch';
import { GoodsListViewNew } from './goods-list/GoodsListViewNew';
import { GoodsList } from './legacy-list/GoodsList';

export const screens: AreaScreens<'buy'> = {
  GoodsList,
  GoodsListViewNew,
  ShopAttributeSelectView,
  BuyGameSearch,
};
