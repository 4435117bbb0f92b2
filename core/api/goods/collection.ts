import type { ShopSummary } from '#/core/api/goods/goodsQuery';
import type { ChangeInfo } from '#/core/api/goods/shopDetail';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** It names its game and goods type by id only. */
export interface GoodsCollectionRow extends Omit<ShopSummary, 'GameInfo'> {
  /** Since it was collected. */
  ChangeInfo?: ChangeInfo;
}

/** The user's favourites. */
export const collectionApi = service('goods', {
  list: get<PageQuery, Page<GoodsCollectionRow>>('/Api/MyGoodsCollection/List'),
  check: get<{ ShopNumber: string }, { IsExist?: boolean }>('/Api/MyGoodsCollection/CheckCollectioned'),
  add: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Add'),
  remove: postJson<{ ShopNumberList: string[] }>('/Api/MyGoodsCollection/Delete'),
});
