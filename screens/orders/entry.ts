import type { AreaScreens } from '#/core/navigation/routes';
import { GoodsBuySearchList, GoodsSaleSearchList } from './OrderSearch';
import { GoodsBuyListNew, GoodsSaleListNew } from './SingleScreenOrders';
import { GoodsBuyListController, GoodsSaleListController } from './TabbedOrders';

export const screens: AreaScreens<'orders'> = {
  GoodsBuyListController,
  GoodsBuyListNew,
  GoodsBuySearchList,
  GoodsSaleListController,
  GoodsSaleListNew,
  GoodsSaleSearchList,
};
