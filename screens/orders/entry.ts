import type { AreaScreens } from '#/core/navigation/routes';
import { GoodsBuyListController } from './GoodsBuyListController';
import { GoodsBuyListNew } from './GoodsBuyListNew';
import { GoodsBuySearchList } from './GoodsBuySearchList';
import { GoodsSaleListController } from './GoodsSaleListController';
import { GoodsSaleListNew } from './GoodsSaleListNew';
import { GoodsSaleSearchList } from './GoodsSaleSearchList';

export const screens: AreaScreens<'orders'> = {
  GoodsBuyListController,
  GoodsBuyListNew,
  GoodsBuySearchList,
  GoodsSaleListController,
  GoodsSaleListNew,
  GoodsSaleSearchList,
};
