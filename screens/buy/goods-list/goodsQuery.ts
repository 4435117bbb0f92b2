import type { GoodsQuery } from '#/core/api/goods/goodsQuery';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import { type Filters, goodsTypeIdOf } from './filters';
import type { AppliedRoute } from './route/appliedRoute';

/** Everything that decides which goods are listed. */
export interface Criteria {
  filters: Filters;
  route: AppliedRoute;
  /** Missing until the screen has had a keyword, "" once that is cleared. */
  keyword: string | undefined;
}

export const goodsQueryOf = ({ filters, route, keyword }: Criteria, PageIndex: number): GoodsQuery => ({
  DealType: filters.dealType,
  GoodsType: goodsTypeIdOf(filters),
  LastId: route.lastId,
  SecurityList: filters.securityList,
  SortType: filters.sortType,
  Title: keyword?.trim(),
  PageIndex,
  PageSize: PAGE_SIZE,
  MinPrice: filters.price.MinPrice,
  MaxPrice: filters.price.MaxPrice,
  ShopAttributeIdentifyList: filters.shopAttributeIdentifyList,
});

/** If the total fills the last page exactly, the list ends only with the empty page after it. */
export const hasEnded = (PageIndex: number, TotalRecord: number) =>
  PageIndex * PAGE_SIZE > TotalRecord || TotalRecord <= PAGE_SIZE;
