import type { AreaScreens } from '#/core/navigation/routes';
import { ShopAttributeSelectView } from './attribute-sheet/ShopAttributeSelectView';
import { BuyGameSearch } from './game-search/BuyGameSearch';
import { GoodsListViewNew } from './goods-list/GoodsListViewNew';

export const screens: AreaScreens<'buy'> = { GoodsListViewNew, ShopAttributeSelectView, BuyGameSearch };
