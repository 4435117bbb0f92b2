import type { AreaScreens } from '#/core/navigation/routes';
import { GoodsBuySearchList, GoodsSaleSearchList } from './search/OrderSearch';
import { GoodsBuyListNew, GoodsSaleListNew } from './single-screen/SingleScreenOrders';
import { GoodsBuyListController, GoodsSaleListController } from './tabbed/TabbedOrders';

export const screens: AreaScreens<'orders'> = {
  GoodsBuyListController,
  GoodsBuyListNew,
  GoodsBuySearchList,
  GoodsSaleListController,
  GoodsSaleListNew,
  GoodsSaleSearchList,
};
