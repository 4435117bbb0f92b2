import { GoodsSortType } from '#/core/api/goods/goodsQuery';

/** What every kind of goods can be sorted by. */
export const COMMON_SORTS = [
  GoodsSortType.Overall,
  GoodsSortType.Newest,
  GoodsSortType.PriceAscending,
  GoodsSortType.PriceDescending,
];

export const SORT_NAMES: Record<GoodsSortType, string> = {
  [GoodsSortType.Overall]: '综合排序',
  [GoodsSortType.Newest]: '发布时间',
  [GoodsSortType.PriceAscending]: '价格从低到高',
  [GoodsSortType.PriceDescending]: '价格从高到低',
  [GoodsSortType.UnitPriceAscending]: '单价从低到高',
  [GoodsSortType.UnitPriceDescending]: '单价从高到低',
  [GoodsSortType.DiscountAscending]: '折扣从低到高',
  [GoodsSortType.DiscountDescending]: '折扣从高到低',
  // Only a quick chip sets this order, so the filter bar goes on showing "排序".
  [GoodsSortType.FastestDelivery]: '排序',
};
